using kvo.api;
using ServerData;

namespace kvo.client.player;

/// <summary>What goods mean to this player at the moment.</summary>
public static class ShopExtensions
{
    extension(cShopData row)
    {
        // The period of the sale: the general one, or the player's own from the server
        public DateTime? StartAt =>
            row.IsSalesPeriodData ? UserData.Instance.ShopState.GetStartAt(row.id) : row.Term.Start;
        public DateTime? EndAt => row.IsSalesPeriodData ? UserData.Instance.ShopState.GetEndtAt(row.id) : row.Term.End;
        (DateTime? Start, DateTime? End) Term =>
            ClientTime.TermIfOver(ref row.startAt, row.startDate, ref row.endAt, row.endDate);
        public bool HasStartAt => row.StartAt != null;
        public bool IsInTerm => ClientTime.IsInRange(row.StartAt, row.EndAt);

        public long BuyRemainingNumber => row.LeftAfter(UserData.Instance.ShopState.GetPurchasedCount(row.id));
        public bool IsOutOfStock => row.BuyRemainingNumber <= 0;

        public cIconKeysData? GetPriceItem() =>
            cWalletManager.Instance.CreateIconData(row.price_category, row.price_name);

        public bool CanPurchase => row.CanPurchaseNum(row.GetPriceItem()?.GetPossNum() ?? 0, row.price) > 0;

        /// <summary>Why the player can't buy any of these goods at the moment; null if that is possible.</summary>
        public string? Refusal =>
            row.IsOutOfStock ? cMessageExpand.GetText(eMessage.SHOP_SOLD_OUT)
            : row.CanPurchase ? null
            : row.HasMaxAwakingUnitReward ? cMessageExpand.GetText(eMessage.UNIT_MAX_AWAKE_POINT)
            : row.GetPriceItem() is { } price && price.GetPossNum() < row.price
                ? cMessageExpand.GetText(eMessage.GACHA_SHORTAGE, price.GetIconName())
            : cMessageExpand.GetText(row.IsStamina ? eMessage.STAMINA_FULL : eMessage.PRESENT_NO_ROOM);

        /// <summary>The most that the player can buy at once; below 1 for nothing.</summary>
        /// <param name="remaining">What the player can pay with.</param>
        public long CanPurchaseNum(long remaining, long price)
        {
            long most = price < 1 ? 1 : remaining / price;
            if (most < 1 || row.HasMaxAwakingUnitReward) return 0;

            var user = UserData.Instance;
            long each = row.shopItems.Rewards.FirstOrDefault()?.Count ?? 0;
            if (row.IsStamina) most = Math.Min(most, each == 0 ? 0 : (user.StaminaMaxCap - user.Stamina) / each);
            if (row.IsPlayerExp) most = Math.Min(most, each == 0 ? 0 : (MissingExp(user) + each - 1) / each);
            return Math.Min(Math.Min(most, WireLimits.GoodsAtOnce), row.BuyRemainingNumber);
        }

        /// <summary>Whether the goods are a unit that the player has already, fully awakened.</summary>
        public bool HasMaxAwakingUnitReward =>
            row.shopItems.Rewards.FirstOrDefault(
                static reward => reward.Category == cWalletManager.WalletCategory_Unit) is { } reward
            && UserData.Instance.GetPossUnitFromCardId(
                cDataUtl.ToInt(reward.Name)) is { IsMaxAwakePoint: true };

        /// <summary>What one purchase brings, like the prizes of a draw.</summary>
        public ItemData[] Prizes => [.. row.shopItems.Rewards.Select(
            static reward => new ItemData(reward.GetRid(), reward.Count))];

        /// <summary>For each reward, how many purchases fit below its limit.</summary>
        public Dictionary<cReward, long> GetPriceRewardMaxValueLimit()
        {
            var fits = new Dictionary<cReward, long>();
            foreach (var reward in row.shopItems.Rewards)
                if (reward.Count > 0
                    && cWalletManager.Instance.CreateIconData(reward.Category, reward.Name) is { } icon)
                    fits[reward] = Math.Max(0, icon.GetMaxPossNum() - icon.GetPossNum()) / reward.Count;
            return fits;
        }
    }

    extension(cShopTab tab)
    {
        public DateTime? StartDate => ClientTime.TermOf(tab.startDate, tab.endDate).Start;
        public DateTime? EndDate => ClientTime.TermOf(tab.startDate, tab.endDate).End;

        /// <summary>Whether the tab has an end. The shop of a permanent festival has none.</summary>
        public bool IsTermData => tab.StartDate != null && !EventDataBase.Instance.IsShopOfPermanentEvent(tab.id);
        public bool IsBeingHeld => !tab.IsTermData || ClientTime.IsInRange(tab.StartDate, tab.EndDate);

        /// <summary>The currencies that the tab accepts, for the top of its window.</summary>
        public IEnumerable<cIconKeysData> GetDrawIconData()
        {
            var wallets = cWalletManager.Instance;
            if (wallets.CreateIconData(tab.main_draw_wallet_category, tab.main_draw_wallet_name) is { } main)
                yield return main;
            if (tab.sub_draw_wallet_category.Length > 0
                && wallets.CreateIconData(tab.sub_draw_wallet_category, tab.sub_draw_wallet_name) is { } sub)
                yield return sub;
        }
    }

    /// <summary>The experience that is missing to the highest rank that the player can reach at present.</summary>
    static long MissingExp(UserData user) => Math.Max(0, user.GetUserNextExp(user.ExpModule.level_cap - 1) - user.Exp);
}
