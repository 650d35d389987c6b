namespace kvo.client.player;

/// <summary>A key that unlocks another skill of a unit. All keys have the same picture.</summary>
public sealed class cIconKeysDataExSkillKey(eIconType type, cItemData itemData) : cIconKeysDataItem(type, itemData)
{
    public override string IconPath => "Icon/Wallet/ex_skill_key";
}
