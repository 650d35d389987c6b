using ServerData;

namespace kvo.client.battle;

public sealed partial class cResultData
{
    /// <summary>Makes the result when the reply has come.</summary>
    public delegate cResultData Creator(
        eResultPagePrefabData callType, FinishQuestResponseBase reply, long tryNum, Action? finishCallback);

    /// <summary>
    /// Called before the request: its reply changes the player's state, and the result counts from how it was.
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
