/*
 * Holds one player's data as last loaded; FriendState keeps these objects by UserCode and replaces
 * them whole when newer ones arrive. Both constructors end in the first one, which replaces
 * missing values. Afterwards only the marks and the count that depend on following can change, and
 * only through UpdateFollwedByMe.
 */
using ServerData;

namespace kvo.client.player;

/// <summary>What is known of another player.</summary>
public sealed class Friend
{
    public Friend(string userCode, string? nickname, string? selfIntroduction, int rank, int favUnitCardId,
        int favUnitSkinId,
        IEnumerable<UnitBasisData?>? rentalUnits, bool isFollowedByMe, bool isFollower, int followerCount,
        bool isRecommended, DateTime? lastLoginAt = null)
    {
        UserCode = userCode;
        Nickname = nickname ?? "";
        SelfIntroduction = selfIntroduction ?? "";
        Rank = rank;
        FavUnitCardId = favUnitCardId;
        FavUnitSkinId = favUnitSkinId;
        // Copies the sequence, so a lazy one runs only once. Null entries stay, because they mark
        // empty places.
        RentalUnits = [.. rentalUnits ?? []];
        IsFollowedByMe = isFollowedByMe;
        IsFollower = isFollower;
        FollowerCount = followerCount;
        IsRecommended = isRecommended;
        // A missing time becomes the present, which puts this player ahead of equally strong
        // offers in FindFriendsRentalIcons.
        LastLoginAt = lastLoginAt ?? ClientTime.Now;
    }

    /// <summary>
    /// Converts each unit but passes null on, so that the places keep their positions.
    /// </summary>
    public Friend(string userCode, string? nickname, string? selfIntroduction, int rank, int favUnitCardId,
        int favUnitSkinId,
        IEnumerable<PlayerUnit?>? rentalUnits, bool isFollowedByMe, bool isFollower, int followerCount,
        bool isRecommended, DateTime? lastLoginAt = null)
        : this(userCode, nickname, selfIntroduction, rank, favUnitCardId, favUnitSkinId,
            rentalUnits?.Select(static unit => unit == null ? null : new UnitBasisData(unit)), isFollowedByMe,
            isFollower, followerCount, isRecommended, lastLoginAt)
    { }

    public string UserCode { get; }
    public string Nickname { get; }
    public string SelfIntroduction { get; }
    public int Rank { get; }
    public DateTime LastLoginAt { get; }

    /// <summary>The units that this player lends, by place; null for an empty place.</summary>
    public IReadOnlyList<UnitBasisData?> RentalUnits { get; }

    public bool IsFollowedByMe { get; private set; }
    public bool IsFollower { get; }
    public bool IsFollowingMe => IsFollower;
    public bool IsMutuallyFollowing => IsFollowedByMe && IsFollower;
    public bool IsRecommended { get; private set; }
    public int FollowerCount { get; private set; }
    public int FavUnitCardId { get; }
    public int FavUnitSkinId { get; }

    /// <summary>
    /// Returns the new state, not whether anything changed.
    /// </summary>
    public bool UpdateFollwedByMe(bool isFollow)
    {
        // Has to run before IsFollowedByMe is set, or the count would never move. From 10
        // followers, following gives 11, following again leaves 11, and unfollowing gives 10.
        if (isFollow != IsFollowedByMe) FollowerCount += isFollow ? 1 : -1;
        // Whoever is no longer followed is suggested at once, because it may have been a mistake.
        IsRecommended |= !isFollow;
        return IsFollowedByMe = isFollow;
    }
}
