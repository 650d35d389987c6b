namespace kvo.database;

/// <summary>Something that the player gets.</summary>
public class cReward
{
    const string SkinMark = "unit_skin";

    string m_walletCategory = "";
    string m_walletName = "";
    long m_count;

    public cReward()
    {
    }

    public cReward(string category, string name, long count)
    {
        m_walletCategory = category;
        m_walletName = name;
        m_count = count;
    }

    public string Category => m_walletCategory;

    /// <summary>The name within its category; for items it is the whole item id.</summary>
    public string Name => m_walletName;
    public long Count => m_count;

    public bool IsStamina => m_walletName == "stamina";
    public bool IsPlayerExp => m_walletName == "pexp";
    public bool IsInstant => m_walletCategory == "instant";
    public bool IsAwakePoint => m_walletCategory == "spap";
    public bool IsUnitSkin => m_walletCategory == "item" && m_walletName.Contains(SkinMark);

    public int UnitSkinUnitCardId => SkinNumber(0);
    public int UnitSkinSkinId => SkinNumber(1);

    public bool IsCategoryItemMuch(string category, string itemName) =>
        m_walletCategory == category && m_walletName == itemName;

    /// <summary>Reads a number from the name of a skin, which looks like item.unit_skin.CARD_SKIN.</summary>
    int SkinNumber(int place)
    {
        if (!IsUnitSkin) return 0;

        string[] numbers = m_walletName.Split('.')[^1].Split('_');
        return place < numbers.Length && int.TryParse(numbers[place], out int number) ? number : 0;
    }
}
