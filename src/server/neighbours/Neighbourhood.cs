/*
 * Keeps one card for each player and one row for each follow in the database, and answers what a
 * player sees of others. Cards are written through Show, which replaces an earlier card with the
 * same code; MoveIn feeds it the made-up players and ShowCard the real ones. The queries that
 * return cards share Columns and Read, so each card comes back with its followers counted and its
 * relation to the viewer filled in. Those lists join follows with cards, so a follow shows up
 * there once the other player has a card.
 */
using System.Text;
using kvo.api;
using kvo.server.data;
using kvo.server.players;
using kvo.server.store;
using Microsoft.Data.Sqlite;

namespace kvo.server.neighbours;

/// <summary>What players know of each other: their cards, the units that they lend, and who follows whom.</summary>
public sealed class Neighbourhood(GameStore store, GameData data)
{
    const int Welcoming = 3;

    /// <summary>
    /// Read takes these columns by position, so both must change together: 1 is the card, 2 the
    /// number of followers, 3 whether the card's owner follows the viewer, 4 whether the viewer
    /// follows the owner. The viewer must be the first argument of each query that uses them, as
    /// $0.
    /// </summary>
    const string Columns = "cards.code, cards.json, (select count(*) from follows where followed = cards.code)"
        + ", exists(select 1 from follows where follower = cards.code and followed = $0)"
        + ", exists(select 1 from follows where follower = $0 and followed = cards.code)";

    /// <summary>Adds the made-up players, so that nobody is alone, or lets them log in again.</summary>
    public void MoveIn(long now)
    {
        // Running this again is harmless: a card is replaced by one with a newer login time, and
        // the follows are untouched.
        foreach (var neighbour in Neighbour.All) Show(neighbour.Card(data, now));
    }

    /// <summary>Lets some of the made-up players follow a new player.</summary>
    public void Welcome(string code, long now)
    {
        foreach (var neighbour in Neighbour.All.Take(Welcoming)) Follow(neighbour.Code, code, now);
    }

    /// <summary>Updates the card that other players see.</summary>
    public void ShowCard(PlayerState player)
    {
        var favourite = FavouriteOf(player);
        Show(new SocialPlayerInfo
        {
            text = player.Text.Value,
            profile = new SocialPlayerProfile(1, player.Code, player.Experience.Value.level, favourite.Card,
                favourite.Skin, 0, player.Record.Value.LoginAt),
            rental_units = LentBy(player),
        });
    }

    /// <summary>
    /// A lent unit that the player no longer has leaves its place null, and the others keep theirs.
    /// LentUnits must hold at least three ids, as three places are read below.
    /// </summary>
    public static SocialPlayerRentalUnits LentBy(PlayerState player)
    {
        string?[] lent =
            [.. player.Record.Value.LentUnits.Select(id => player.Units.Find(id) is { } unit ? TextOf(unit) : null)];
        return new SocialPlayerRentalUnits(1, lent[0], lent[1], lent[2]);
    }

    /// <param name="viewer">The player for whom the relation is shown.</param>
    public SocialPlayerInfo? Find(string code, string viewer) =>
        store.Find($"select {Columns} from cards where code = $1", Read, viewer, code);

    /// <summary>
    /// The earliest follow comes first; the code decides between follows of the same moment, which
    /// keeps the order stable.
    /// </summary>
    public List<SocialPlayerInfo> FollowedBy(string code) =>
        store.List(
            $"select {Columns} from follows join cards on code = followed where follower = $0 order by at, code",
            Read, code);

    public List<SocialPlayerInfo> FollowersOf(string code) =>
        store.List(
            $"select {Columns} from follows join cards on code = follower where followed = $0 order by at, code",
            Read, code);

    /// <summary>Players whom this one doesn't follow yet. Those with a similar rank come first.</summary>
    public List<SocialPlayerInfo> Strangers(string code, int rank, int count) =>
        store.List(
            $"select {Columns} from cards"
                + " where code <> $0 and not exists (select 1 from follows where follower = $0 and followed = code)"
                + " order by abs(rank - $1), code limit $2",
            Read, code, rank, count);

    public int CountFollowedBy(string code) =>
        (int)store.Number("select count(*) from follows where follower = $0", code);

    /// <summary>
    /// Following someone twice changes nothing, so the time of the first follow and the place in
    /// the lists remain.
    /// </summary>
    public void Follow(string follower, string followed, long now) =>
        store.Run("insert into follows (follower, followed, at) values ($0, $1, $2) on conflict do nothing", follower,
            followed, now);

    /// <summary>
    /// False if there was no such follow to delete.
    /// </summary>
    public bool Unfollow(string follower, string followed) =>
        store.Run("delete from follows where follower = $0 and followed = $1", follower, followed) > 0;

    public void MoveOut(string code)
    {
        // Follows are deleted in both directions, so that the player no longer counts as a
        // follower of others either.
        store.Run("delete from follows where follower = $0 or followed = $0", code);
        store.Run("delete from cards where code = $0", code);
    }

    internal static string TextOf(PlayerUnit unit) => Encoding.UTF8.GetString(KvoSerializer.Serialize(unit));

    /// <summary>
    /// The checksum is calculated by the database from the same text that is stored, so a change to
    /// the json column has to update sum as well.
    /// </summary>
    void Show(SocialPlayerInfo card) =>
        store.Run(
            "insert into cards (code, rank, login_at, json, sum) values ($0, $1, $2, $3, checksum($3))"
                + " on conflict do update"
                + " set rank = excluded.rank, login_at = excluded.login_at, json = excluded.json, sum = excluded.sum",
            card.profile!.player_code, card.profile.rank, card.profile.login_at, StoredText.Write(card));

    static SocialPlayerInfo Read(SqliteDataReader row)
    {
        var card = StoredText.Read<SocialPlayerInfo>(row.GetString(1));
        // The stored number covers followers from elsewhere only, and the rows in follows are
        // added on reading. A made-up player stored with 12 who has 3 rows shows 15. ShowCard
        // stores 0, because a real player's followers are all rows.
        card.profile!.followers += row.GetInt32(2);
        card.is_follower = row.GetBoolean(3);
        card.is_following = row.GetBoolean(4);
        return card;
    }

    /// <summary>The unit on the player's home; the first one if none was chosen.</summary>
    static (int Card, int Skin) FavouriteOf(PlayerState player)
    {
        // Without a choice this is 0. If no unit of the player has the chosen card, the first unit
        // is taken, and a player without units shows card 1 with skin 0.
        int chosen = Favourite.CardIn(player.Preferences.Find("home_favorite")?.payload);
        var unit = player.Units.FirstOrDefault(unit => unit.card_id == chosen) ?? player.Units.FirstOrDefault();
        return unit is null ? (1, 0) : (unit.card_id, unit.skin);
    }
}
