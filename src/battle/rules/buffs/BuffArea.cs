namespace kvo.battle;

/// <summary>A buff that reaches everybody who fits, as long as he fits.</summary>
/// <param name="activateCondition">What a fighter must fulfil; null for everybody.</param>
/// <param name="targetCharacterData">Whom it belongs to: it finds him again when he comes back to the field.</param>
/// <param name="centerObject">Who stands in its middle: it reaches as far as he does.</param>
public sealed partial class BuffArea(
    BuffBase buff, InvokingCondition? activateCondition, TalentDefine.Range range, CharacterDataBase? targetCharacterData, BattleObject? centerObject)
{
    public BuffBase Buff => buff;
    public TalentDefine.Range Range => range;
    public InvokingCondition? ActivateCondition => activateCondition;
    public CharacterDataBase? TargetCharacterData => targetCharacterData;
    public BattleObject? CenterObject => centerObject;

    public bool CheckTarget(BattleObject target) => throw new NotImplementedException();

    /// <summary>Whether it would reach somebody who isn't there yet.</summary>
    public bool CheckTarget(CharacterDataBase? characterData, Vector2 place) => throw new NotImplementedException();
}
