using System.Collections;

namespace kvo.client.units;

/// <summary>A friend's unit that joins the team for the next quest. It never becomes part of a deck.</summary>
public sealed partial class HomeDeckViewController
{
    const string SelectRentalPath = "UI/Unit/Unit_DeckSelectRentalUnit.prefab";
    static readonly TimeSpan OffersLast = TimeSpan.FromMinutes(10);

    [Template] DeckSlot m_friend = null!;

    /// <summary>Hidden where no unit can be borrowed.</summary>
    [Template] SceneObject m_friendRoot = null!;

    /// <summary>The words below the empty place: to choose a unit, or that this quest allows none.</summary>
    [Template] SceneObject m_friendInvitation = null!;
    [Template] SceneObject m_friendRefusal = null!;

    static FriendState Friends => UserData.Instance.FriendState;

    void BindFriend()
    {
        m_friend.Empty.Click.Add(ChooseFriend);
        m_friend.Icon.OnIconSelectAction = _ => ChooseFriend();
        m_friend.Icon.OnIconLongSelectAction = static unit => HomeWindowPageUnitDetailRework.Open(
            (PlayerData)((cIconKeysDataUnit)unit).UnitData, ignoreIfExists: true);
    }

    void ChooseFriend() => StartRoutine(FriendSelect());

    /// <summary>
    /// Asks the server who lends units, unless it has answered recently. Other players whom the game knows from
    /// elsewhere, such as the friends' page, don't count, because their units needn't suit the quest.
    /// </summary>
    IEnumerator FriendSelect()
    {
        if (ClientTime.TryGetTimestamp(FriendState.RentalTimestamp) is { } last
            && ClientTime.CalcTimeSpanToNow(last) > OffersLast)
        {
            Friends.UnselectFriend();
            Friends.ClearNotFollowingFriends();
        }
        if (ClientTime.TryGetTimestamp(FriendState.RentalTimestamp) == null || !Friends.NotFollowingFriends.Any())
            yield return LoadFriends();

        OpenChoice<cDeckViewPageSelectRentalUnit>(SelectRentalPath);
    }

    static IEnumerator LoadFriends()
    {
        yield return ServerAccessManager.Instance.GetRentalUnits(
            static _ => ClientTime.UpdateTimestampByNow(FriendState.RentalTimestamp), onError: null);

        // The server's first reply never says whom the player follows.
        yield return FriendLists.LoadFollows();
    }

    /// <summary>
    /// Returns the borrowed unit when the same character is in the deck, because nobody can be in a team twice.
    /// </summary>
    void ReturnBorrowedDuplicate(DeckData deck)
    {
        if (Friends.SelectedRentalUnit is { } unit && deck.ContainsUnitCard(unit.CharaId)) Friends.UnselectFriend();
    }

    void ShowFriend()
    {
        var unit = Friends.SelectedRentalUnit is { } borrowed
            ? GameDataFactory.Instance.CreatePlayerData(borrowed, isRental: true) : null;
        m_friend.Show(unit?.Id ?? 0, unit);
        if (unit != null) m_friend.SkillChangeButton?.Setup(unit.GetSkill()?.GetName() ?? "", canChange: false);
    }
}
