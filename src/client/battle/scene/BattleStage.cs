namespace kvo.client.battle;

/// <summary>Shows in the scene what the battle's rules report.</summary>
sealed class BattleStage(GameScene scene) : IBattleStage
{
    /// <summary>The last line of each unit that has spoken.</summary>
    readonly Dictionary<BattleObject, cSoundPlayer> m_lines = [];

    BattleViews Views => scene.Views;

    public void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by) =>
        Views.Effects.Generate(effectId, on, place, by);

    /// <summary>The chest of a rare ability only falls when there is one to win.</summary>
    public void Effect(string name, Vector2 place)
    {
        if (name != MapStageEntryController.ItemDropEffectName || scene.HasPrize) Views.Effects.Generate(name, place);
    }

    public void CharacterEffect(Character on, int effectId, int offsetType, bool follows)
    {
        if (Views.Fighters.FindOrAdd(on) is { } view)
            Views.Effects.Generate(effectId, view, (cCharacterUIOffsetDataTable.Type)offsetType, follows);
    }

    public void SummonEffect(Vector2 place) => Views.Effects.PlayOnGround(ParticleResourceLoader.LandingPath, place);

    /// <summary>The player isn't called to use a skill that is used automatically at the same moment.</summary>
    public void Sound(int soundId)
    {
        if (soundId != (int)ExtraDefine.Se.SeSkillOk || !scene.Battle!.Loop.IsAutoSkill || HasSkillToUse())
            Views.Sound(soundId);
    }

    /// <summary>Lets a unit say a line, and interrupts its present one.</summary>
    public void Voice(BattleObject by, int voiceType)
    {
        if (m_lines.TryGetValue(by, out var line)) line.Stop(0f);
        m_lines[by] = SoundManager.Instance.PlayVoice(
            by.Data.ResourceId, (int)by.Data.SdCharaDrawIllust, (eVoiceType)voiceType);
    }

    public void Number(BattleObject on, int value, eDamageCalcType type, CharacterType.AttributeResult attributes)
    {
        if (Views.Fighters.FindOrAdd(on) is not { } view) return;

        FlyTexts.AddNumber(view, value, isHealing: type == eDamageCalcType.Heal, attributes);
        if (type != eDamageCalcType.Heal) view.Hurt();
    }

    public void BuffText(BattleObject on, BuffTextData text)
    {
        if (Views.Fighters.FindOrAdd(on) is { } view) Views.Texts.AddBuff(view, text);
    }

    public void Text(BattleObject on, int messageId, int value)
    {
        if (Views.Fighters.FindOrAdd(on) is { } view)
            FlyTexts.AddMessage(view, cMessageExpand.GetText((eMessage)messageId, value));
    }

    public void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) =>
        scene.FindTreasure(rewardNumber);

    public void Omen(int index, Vector2 place, Vector2 appearPlace) => Views.Omens.Add(index, place, appearPlace);

    /// <summary>The first wave's changes aren't announced.</summary>
    public void ChallengeBuffs(string text)
    {
        if (text != "" && scene.Battle != null) cToastTypeExpand.MakeToast(eToastType.ChallengeBuff, text);
    }

    public void LookAt(Vector2 place) => cCameraUtl.GetMainScrollCamera(Camera.Main!).ChangeCameraPosition(place);
    public void CoverButtons(int? coverId) => scene.Tutorial.CoverButtons((TutorialCover?)coverId);
    public void AllowZoom(bool isAllowed) => cCameraUtl.GetMainScrollCamera(Camera.Main!).ShrinkFlag = isAllowed;

    public void SpecialSkill(Player by, SpecialSkill skill) => scene.ShowSpecialSkill(by, skill);
    public void CutIn(BattleObject supportUnit) => scene.ShowSupportUnit(supportUnit);
    public void Hold(bool isHeld) => scene.OnHold(isHeld);
    public IShown? Show(Presentation what) => scene.Show(what);
    public void PhaseChanged(eGamePhase phase) => scene.OnPhaseChanged(phase);
    public void BrokeThrough(Enemy by) => scene.Breakthroughs.Add((EnemyData)by.Data);

    /// <summary>Whether a skill is ready that only the player can use.</summary>
    bool HasSkillToUse() => scene.Battle!.PlayerManager.GetBattleObjects().Any(static unit =>
        unit.Skill is { IsAvailable: true, IsInvalidAutoSkill: true });
}
