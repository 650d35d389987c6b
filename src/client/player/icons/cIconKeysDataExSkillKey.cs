namespace kvo.client.player;

/// <summary>A key that opens another skill of a unit. All keys look the same.</summary>
public sealed class cIconKeysDataExSkillKey(eIconType type, cItemData itemData) : cIconKeysDataItem(type, itemData)
{
    public override string IconPath => "Icon/Wallet/ex_skill_key";
}
