using ServerData;

namespace kvo.client.gacha;

/// <summary>
/// One draw. It remembers what the player had before, sends the request, and tells from the reply who is new.
/// </summary>
sealed class GachaDraw
{
    readonly Dictionary<int, int> m_awakenings;
    readonly HashSet<int> m_pickups;

    public GachaDraw(cGachaEnclosureData gacha)
    {
        Gacha = gacha;
        State = new cGachaStateData(gacha.id, SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer());
        m_awakenings = UserData.Instance.GetAllPossUnitData().DistinctBy(static unit => unit.CharaId)
            .ToDictionary(static unit => unit.CharaId, static unit => unit.MaxAwakingCost);
        m_pickups = [.. (GachaDataBase.Instance.GetPrizeData(gacha.PrizeTableId)?.Prizes ?? [])
            .Where(static prize => prize.pickup && prize.prize_type == cWalletManager.WalletCategory_Unit)
            .Select(static prize => cDataUtl.ToInt(prize.prize_name))];
        foreach (var prize in GachaDataBase.Instance.GetExtraPrizeData(gacha.ExPrizeGroupId)?.Prizes ?? [])
        {
            if (cWalletManager.Instance.CreateIconData(prize.prize_type, prize.prize_name) is not { } icon) continue;

            icon.SetNumAtInit(icon.GetPossNum());
            State.extraPrevDataArray.Add(icon);
        }
    }

    public cGachaEnclosureData Gacha { get; }
    public cGachaStateData State { get; }

    /// <summary>Whether somebody has come whom the banner shows.</summary>
    public bool IsPickup { get; private set; }

    /// <summary>
    /// Pays and draws. No touch gets through until the caller takes the cover down, unless the request fails: then the
    /// player is asked what to do.
    /// </summary>
    public void Send(Action onDrawn)
    {
        var covers = CanvasCoverManager.Instance;
        covers.SetInputCover(true);
        var request = ServerAccessManager.Instance.DrawGacha(Gacha.id, 1, reply =>
        {
            covers.SetInputCover(true);
            Read(reply);
            onDrawn();
        }, _ => covers.SetInputCover(false));
        // On a new day nothing is sent.
        if (request == null) covers.SetInputCover(false);
    }

    void Read(DrawGachaResponseData reply)
    {
        State.gachaDataArray.AddRange(GetMainPrizes(reply.mainPrizes, m_awakenings));
        State.extraDataArray.AddRange(
            reply.bonusPrizes.Select(cWalletManager.Instance.CreateIconData).OfType<cIconKeysData>());
        State.rndExtraDataArray.AddRange(reply.rndBonusPrizes);
        IsPickup = State.gachaDataArray.Exists(
            prize => prize.GachaData is cIconKeysDataUnit unit && m_pickups.Contains(unit.UnitData.Id));
    }

    /// <summary>
    /// Tells of each prize whether it is new or awakens somebody. The second copy in one draw awakens the first.
    /// </summary>
    /// <param name="awakenings">How far the player's units were awake before, by their cards.</param>
    internal static IEnumerable<cGachaStateData.Data> GetMainPrizes(IEnumerable<ItemData> prizes,
        Dictionary<int, int> awakenings)
    {
        foreach (var prize in prizes)
        {
            if (cWalletManager.Instance.CreateIconData(prize) is not { } icon) continue;

            bool isNew = false, isPointUp = false;
            if (icon is cIconKeysDataUnit { UnitData.Id: var card })
            {
                isNew = awakenings.TryAdd(card, 1);
                isPointUp = !isNew && awakenings[card] < UnitBasisData.MostAwakePoints;
                if (isPointUp) awakenings[card]++;
            }
            var unit = prize as ItemDataUnit;
            yield return new cGachaStateData.Data(
                icon, prize.count, isNew, isPointUp, unit?.isDup ?? false, unit?.level ?? 0, unit?.dupItems);
        }
    }
}
