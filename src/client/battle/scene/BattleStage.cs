namespace kvo.client.battle;

/// <summary>
/// Shows in the scene what the battle's rules report. What happens on the field itself is left to the views.
/// </summary>
sealed class BattleStage(GameScene scene) : IBattleStage
{
    public void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by) =>
        scene.Views.Effect(effectId, on, place, by);

    /// <summary>The chest of a rare ability only falls when there is one to win.</summary>
    public void Effect(string name, Vector2 place)
    {
        if (name != MapStageEntryController.ItemDropEffectName || scene.HasPrize) scene.Views.Effect(name, place);
    }

    public void CharacterEffect(Character on, int effectId, int offsetType, bool follows) =>
        scene.Views.CharacterEffect(on, effectId, offsetType, follows);
    public void SummonEffect(Vector2 place) => scene.Views.SummonEffect(place);

    /// <summary>The player isn't called to use a skill that is used automatically at the same moment.</summary>
    public void Sound(int soundId)
    {
        if (soundId != (int)ExtraDefine.Se.SeSkillOk || !scene.Battle!.Loop.IsAutoSkill || HasSkillToUse())
            scene.Views.Sound(soundId);
    }

    public void Voice(BattleObject by, int voiceType) => scene.Views.Voice(by, voiceType);
    public void Number(BattleObject on, int value, eDamageCalcType type, CharacterType.AttributeResult attributes) =>
        scene.Views.Number(on, value, type, attributes);
    public void BuffText(BattleObject on, BuffTextData text) => scene.Views.BuffText(on, text);
    public void Text(BattleObject on, int messageId, int value) => scene.Views.Text(on, messageId, value);

    public void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) =>
        scene.FindTreasure(rewardNumber);

    public void Omen(int index, Vector2 place, Vector2 appearPlace) => scene.Views.Omen(index, place, appearPlace);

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

    /// <summary>Whether a skill is ready that only the player can use.</summary>
    bool HasSkillToUse() => scene.Battle!.PlayerManager.GetBattleObjects().Any(static unit =>
        unit.Skill is { IsAvailable: true, IsInvalidAutoSkill: true });
    public void BrokeThrough(Enemy by) => scene.Breakthroughs.Add((EnemyData)by.Data);
}
