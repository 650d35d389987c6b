/*
 * Brings the player's own data and a Friend into one shape, so that the same profile card can show
 * both. CreateOwn reads UserData, and Create maps what a Friend holds.
 */
using ServerData;

namespace kvo.client.friends;

/// <summary>What a profile shows of a player.</summary>
public sealed record LendUnitStateData(UserMetaData MetaData, int FavoriteUnitCardId, int FavoriteUnitSkinId,
    ExpModule Exp, IReadOnlyList<UnitBasisData?> Units)
{
    /// <summary>
    /// Compares player codes, and this decides whether the card can be edited.
    /// </summary>
    public bool IsOwn => MetaData.Code == UserData.Instance.MetaData?.Code;

    public static LendUnitStateData CreateOwn()
    {
        var user = UserData.Instance;
        // The clone keeps later gains of experience out of this record.
        return new(user.MetaData!, user.HomePrefs.FavoriteUnitCardId, 0, user.ExpModule.Clone(), user.GetLendUnits());
    }

    /// <summary>
    /// A friend brings only a rank, so the experience module gets a level and nothing more.
    /// </summary>
    public static LendUnitStateData Create(Friend friend) => new(
        new UserMetaData(friend.UserCode)
        {
            Nickname = friend.Nickname,
            PlayerText = new(friend.Nickname, friend.SelfIntroduction),
            LastLoginTime = friend.LastLoginAt,
        },
        friend.FavUnitCardId, friend.FavUnitSkinId, new ExpModule { level = friend.Rank }, friend.RentalUnits);
}
