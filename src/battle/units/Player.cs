namespace kvo.battle;

/// <summary>A unit that the player has sent out.</summary>
public sealed partial class Player(GameSystem battle) : Character(battle)
{
    public override eBattleObjectType ObjectType => throw new NotImplementedException();
    public string Name => throw new NotImplementedException();
    public SummonPoint? SummonPoint => throw new NotImplementedException();
    public Skill? Skill => throw new NotImplementedException();
    public SpecialSkill? SpecialSkill => throw new NotImplementedException();
    public bool IsMoveFly => throw new NotImplementedException();
    public bool IsSkillBan => throw new NotImplementedException();

    /// <summary>What the player gets back when he calls it home.</summary>
    public int GetEvacuateCost() => throw new NotImplementedException();

    public bool ExecuteSkill(bool isCheckAutoSkill) => throw new NotImplementedException();
    public bool ExecuteSpecialSkill(bool isCheckAutoSkill) => throw new NotImplementedException();
}
