/*
 * Presents a wallet entry as goods; category and name together identify it and lead to its
 * picture, amount and limit in cWalletManager. For entries that restore stamina, EfficacyValue
 * gives the amount as a number and GetPositionEffText the text to show. Both test IsStonePoint
 * first, since a stone counts as the full maximum and its potion fields aren't read.
 */
namespace kvo.client.player;

/// <summary>A currency, a ticket, a potion.</summary>
public sealed class cIconKeysDataWallet(eIconType type, cWalletData walletData) : cIconKeysDataGoods(type)
{
    const string PercentEffect = "P";

    public cWalletData WalletData => walletData;

    /// <summary>Whether it takes effect at once, so that the player can't own any.</summary>
    public override bool IsInstant => walletData.IsInstant;

    public override string IconPath => cWalletManager.GetPointIconPath(walletData.Category, walletData.Name);
    public override string IconName => walletData.Data.wallet_name;
    public override int RarityId => walletData.Data.rarity;

    /// <summary>How many the player has. Free and paid stones are counted together.</summary>
    public override long GetPossNum() =>
        walletData is { Category: cWalletManager.WalletCategory_Point, Name: cWalletManager.WalletName_Stone }
        ? cWalletManager.Instance.GetValue(walletData.Category, walletData.Name)
        : cWalletManager.Instance.GetPossessCount(walletData.Category, walletData.Name);

    public override long GetMaxPossNum() => cWalletManager.Instance.GetMaxValue(walletData.Category, walletData.Name);
    public override string GetText() => walletData.Text;

    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataWallet other && other.WalletData.Category == walletData.Category
            && other.WalletData.Name == walletData.Name;

    // Things that restore stamina

    /// <summary>How much stamina one of them restores.</summary>
    public long EfficacyValue
    {
        get
        {
            var data = walletData.Data;
            if (IsStonePoint) return UserData.Instance.StaminaMax;
            if (data.category != cWalletManager.StaminaPotion) return 0;

            // A percentage is taken of the maximum stamina and the fraction is dropped: 50 percent
            // of 125 is 6250 / 100 = 62. The cast makes the product a long, so it can't overflow
            // an int.
            return data.potion_eff_type == PercentEffect
                ? (long)UserData.Instance.StaminaMax * data.potion_eff_val / 100 : data.potion_eff_val;
        }
    }

    /// <summary>
    /// Unlike EfficacyValue, this doesn't check for the potion category, so call it only for things
    /// that restore stamina.
    /// </summary>
    public string GetPositionEffText()
    {
        if (IsStonePoint) return "100%";

        string value = walletData.Data.potion_eff_val.ToString();
        return walletData.Data.potion_eff_type == PercentEffect ? value + "%" : value;
    }

    bool IsStonePoint => walletData.Category == cWalletManager.WalletCategory_Point && walletData.IsStone;
}
