namespace kvo.battle;

// Stand-ins for records that are about to move here from the client. Whoever brings the real one deletes its line.

public sealed partial class BattleTables;

public partial class PlayerData
{
    public string Name => "";
    public bool IsBom => false;
}

public partial class Skill
{
    public string GetName() => "";
}

public sealed partial class SpecialSkill : Skill;
