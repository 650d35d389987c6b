namespace kvo.client.battle;

/// <summary>What the battle tells once, for eyes and ears only. The calls are those of <see cref="IBattleStage"/>.</summary>
public sealed partial class BattleViews
{
    public void Effect(int effectId, FieldObject? on, Vector2 place) { }
    public void Effect(string name, Vector2 place) { }
    public void CharacterEffect(Character on, int effectId, int offsetType, bool follows) { }
    public void SummonEffect(Vector2 place) { }
    public void Sound(int soundId) { }
    public void Voice(BattleObject by, int voiceType) { }
    public void Number(BattleObject on, int value, eDamageCalcType type, CharacterType.AttributeResult attributes) { }
    public void BuffText(BattleObject on, BuffTextData text) { }
    public void Text(BattleObject on, int messageId, int value) { }
    public void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) { }
    public void Omen(int index, Vector2 place, Vector2 appearPlace) { }
    public void WeatherChanged() { }
}
