using ServerData;

namespace kvo.client.battle;

public sealed partial class cResultData
{
    /// <summary>Makes the result from the server's reply.</summary>
    public delegate cResultData Creator(
        eResultPagePrefabData callType, FinishQuestResponseBase reply, long tryNum, Action? finishCallback);

    /// <summary>
    /// Call it before the request, because the reply changes the player's state. The result shows the difference to
    /// the state before.
    /// </summary>
    public static Creator RememberBefore(int deckNumber)
    {
        var user = UserData.Instance;
        var deck = user.GetFormationData().GetDeckData(deckNumber);
        var (experience, level, wallet) =
            (user.ExpModule, user.Level, cWalletManager.Instance.GetWalletNumDictionary());
        UnitBasisData[] owned = [.. user.GetAllPossUnitData().Select(static unit => unit.Clone())];
        UnitBasisData[] team =
            [.. (user.GetPossUnitsFromInvIds(deck.GetSlots()) ?? []).Select(static unit => unit.Clone())];
        return (callType, reply, tryNum, finishCallback) =>
            new cResultData(callType, reply, experience, deck, owned, team, tryNum, level, finishCallback, wallet);
    }
}
