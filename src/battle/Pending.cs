namespace kvo.battle;

// Stand-ins for records that are about to move here from the client. Whoever brings the real one deletes its line.

public sealed partial class BattleTables
{
    public int GetDefineData(ExtraDefine.Int key) => 0;
}

public abstract partial class CharacterDataBase;

public partial class PlayerData : CharacterDataBase
{
    public string Name => "";
    public bool IsBom => false;
}

public partial class Skill
{
    public string GetName() => "";
}

public sealed partial class SpecialSkill : Skill;

public partial class TokenData : PlayerData;

public partial class EnemyData : CharacterDataBase;

public partial class Ability;

public partial class Talent;

public partial class BuffParamData;
