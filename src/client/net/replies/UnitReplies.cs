using kvo.api;

namespace ServerData;

public sealed class GetUnitsResponseData : ResponseDataBase;

public sealed class GetSkinAllResponseData : ResponseDataBase
{
    public SkinItem[] skins = [];
}

public sealed class ClassChangeResponseData : ResponseDataBase
{
    /// <summary>The unit in its new class.</summary>
    public PlayerUnit rankUpUnit = null!;
}

public sealed class ReinforceUnitResponseData : ResponseDataBase
{
    /// <summary>The unit after the change.</summary>
    public PlayerUnit enforceUnit = null!;
}

public sealed class ReinforceBomResponseData : ResponseDataBase
{
    /// <summary>The support unit after the change.</summary>
    public PlayerUnit enforceBom = null!;
}

public sealed class EquipExSkillResponseData : ResponseDataBase;
public sealed class UpdateAwakingAbilityResponseData : ResponseDataBase;
public sealed class UpdateSubSkillResponseData : ResponseDataBase;
public sealed class UpdateUnitLockResponseData : ResponseDataBase;
