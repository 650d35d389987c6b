namespace kvo.client.battle;

/// <summary>Effects and sounds that the battle reports once: the calls of <see cref="IBattleStage"/>.</summary>
public sealed partial class BattleViews
{
    const string SummonEffectPath = "Battle/Btl_SummonPoint/Btl_Summon_SetUnit_EF.prefab";

    readonly SoundRests m_soundRests = new();

    /// <summary>The last line of each unit that has spoken.</summary>
    readonly Dictionary<BattleObject, cSoundPlayer> m_lines = [];

    public void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by) =>
        Effects.Generate(effectId, on, place, by);

    public void Effect(string name, Vector2 place) => Effects.Generate(name, place);

    public void CharacterEffect(Character on, int effectId, int offsetType, bool follows)
    {
        if (Fighters.Find(on) is { } view)
            Effects.Generate(effectId, view, (cCharacterUIOffsetDataTable.Type)offsetType, follows);
    }

    /// <summary>Shows that a fighter lands on the field.</summary>
    public void SummonEffect(Vector2 place) => Effects.PlayOnGround(SummonEffectPath, place);

    /// <param name="restFrames">How long the same sound must have rested, if that is longer than usual.</param>
    public void Sound(int soundId, int restFrames = 0)
    {
        if (m_soundRests.TryEnd(soundId, restFrames)) SoundManager.Instance.PlaySe(soundId);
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
        if (Fighters.Find(on) is not { } view) return;

        FlyTexts.AddNumber(view, value, isHealing: type == eDamageCalcType.Heal, attributes);
        if (type != eDamageCalcType.Heal) view.Hurt();
    }

    public void BuffText(BattleObject on, BuffTextData text)
    {
        if (Fighters.Find(on) is { } view) Texts.AddBuff(view, text);
    }

    public void Text(BattleObject on, int messageId, int value)
    {
        if (Fighters.Find(on) is { } view)
            FlyTexts.AddMessage(view, cMessageExpand.GetText((eMessage)messageId, value));
    }

    /// <summary>
    /// Shows that an enemy is about to come. Omens of the very first enemies are kept until their pictures have loaded.
    /// </summary>
    public void Omen(int index, Vector2 place, Vector2 appearPlace) => m_omens.Add(index, place, appearPlace);
}
