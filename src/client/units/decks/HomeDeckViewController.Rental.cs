using System.Collections;

namespace kvo.client.units;

/// <summary>A unit of somebody else that comes along into the next quest. It never becomes part of a deck.</summary>
public sealed partial class HomeDeckViewController
{
    const string SelectRentalPath = "UI/Unit/Unit_DeckSelectRentalUnit.prefab";
    static readonly TimeSpan OffersLast = TimeSpan.FromMinutes(10);

    [Template] DeckSlot m_friend = null!;

    /// <summary>Off where nobody can be borrowed.</summary>
    [Template] SceneObject m_friendRoot = null!;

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
    /// Asks the server who lends, unless it has said so lately. Strangers who are known from elsewhere, such as the
    /// friends' page, don't count: their units needn't suit.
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

        // The first reply says of nobody that the player follows him.
        yield return FriendLists.LoadFollows();
    }

    /// <summary>Nobody can come twice: whoever is in the deck himself isn't borrowed.</summary>
    void LeaveFriendWhoIsIn(DeckData deck)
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
