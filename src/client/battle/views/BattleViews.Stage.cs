namespace kvo.client.battle;

/// <summary>What the battle tells once, for eyes and ears only: the calls of <see cref="IBattleStage"/>.</summary>
public sealed partial class BattleViews
{
    const string SummonEffectPath = "Battle/Btl_SummonPoint/Btl_Summon_SetUnit_EF.prefab";

    /// <summary>What was heard in this frame: ten equal blows are one sound.</summary>
    readonly List<int> m_sounds = [];
    long m_soundFrame;

    public void Effect(int effectId, FieldObject? on, Vector2 place) => Effects.Show(effectId, on, place);

    public void Effect(string name, Vector2 place) => Effects.Show(name, place);

    public void CharacterEffect(Character on, int effectId, int offsetType, bool follows)
    {
        if (Battle.Setup.Tables.EffectInfoTable.GetData(effectId) is { } row && Fighters.Find(on) is { } fighter)
            Effects.Show(row, fighter, (cCharacterUIOffsetDataTable.Type)offsetType, follows);
    }

    /// <summary>Somebody lands.</summary>
    public void SummonEffect(Vector2 place) => Effects.PlayOnGround(SummonEffectPath, place);

    public void Sound(int soundId)
    {
        if (m_soundFrame != Clock.Frame) m_sounds.Clear();
        m_soundFrame = Clock.Frame;
        if (m_sounds.Contains(soundId)) return;

        m_sounds.Add(soundId);
        SoundManager.Instance.PlaySe(soundId);
    }

    public void Voice(BattleObject by, int voiceType) =>
        SoundManager.Instance.PlayVoice(by.Data.ResourceId, (int)by.Data.SdCharaDrawIllust, (eVoiceType)voiceType);

    public void Number(BattleObject on, int value, eDamageCalcType type, CharacterType.AttributeResult attributes)
    {
        if (Fighters.Find(on) is not { } fighter) return;

        FlyTexts.AddNumber(fighter, value, isHealing: type == eDamageCalcType.Heal, attributes);
        if (type != eDamageCalcType.Heal) fighter.Hurt();
    }

    public void BuffText(BattleObject on, BuffTextData text)
    {
        if (Fighters.Find(on) is { } fighter) Texts.AddBuff(fighter, text);
    }

    public void Text(BattleObject on, int messageId, int value)
    {
        if (Fighters.Find(on) is { } fighter)
            FlyTexts.AddMessage(fighter, cMessageExpand.GetMessage((eMessage)messageId, value).message);
    }

    /// <summary>Those of the very first foes come before anything has loaded.</summary>
    public void Omen(int index, Vector2 place, Vector2 appearPlace) => m_omens.Add(index, place, appearPlace);
}
