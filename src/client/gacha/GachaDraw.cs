using ServerData;

namespace kvo.client.gacha;

/// <summary>
/// One draw. It remembers what the player had before, sends the request, and finds out from the reply what is new.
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

    /// <summary>Whether the draw has brought one of the units that the banner advertises.</summary>
    public bool IsPickup { get; private set; }

    /// <summary>Pays and draws. If the request fails, the player is asked what to do.</summary>
    /// <returns>The request; null if it wasn't sent.</returns>
    public Routine? Send(Action onDrawn) => ServerAccessManager.Instance.DrawGacha(Gacha.id, 1, reply =>
    {
        Read(reply);
        onDrawn();
    }, onError: null);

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
    /// Whether each prize is new or awakens a unit that the player has. The second copy in one draw awakens the first.
    /// </summary>
    /// <param name="awakenings">The awakenings of the player's units before the draw, by card.</param>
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
