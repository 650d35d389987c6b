using kvo.api;
using kvo.server.data;
using kvo.server.players;

namespace kvo.server.neighbours;

/// <summary>
/// A player who was made up for the sample game. Names and ranks are in neighbours.tsv; the units to lend are
/// calculated from the rank.
/// </summary>
sealed record Neighbour(string Code, int Rank, string Name, string Bio)
{
    const int Lent = 3;
    const int Hour = 60 * 60;

    public static readonly IReadOnlyList<Neighbour> All = Read();

    /// <summary>A number that differs between these players, and is always the same for each of them.</summary>
    int Habit => Code.Aggregate(0, static (sum, letter) => (sum * 31 + letter) % 99991);

    /// <summary>Followers from elsewhere. The players of this server are counted besides.</summary>
    int Followers => Rank * (20 + Habit % 130) / 100;

    public SocialPlayerInfo Card(GameData data, long now)
    {
        var units = Units(data, now);
        return new SocialPlayerInfo
        {
            text = new PlayerText(Name, Bio),
            profile = new SocialPlayerProfile(
                1, Code, Rank, units.FirstOrDefault()?.card_id ?? 1, 0, Followers, LastLogin(now)),
            rental_units = new SocialPlayerRentalUnits(1, TextOf(units, 0), TextOf(units, 1), TextOf(units, 2)),
        };
    }

    /// <summary>
    /// Each player logs in again after 3 to 23 hours. So it happens every day, but not always at the same time.
    /// </summary>
    long LastLogin(long now) => now - now % (3 * Hour + Habit % (20 * Hour));

    /// <summary>
    /// The three units that this player lends. Each player begins at another place of the list. Only units that can
    /// keep up with the player's rank are in it, as the strongest teams could borrow no others.
    /// </summary>
    PlayerUnit[] Units(GameData data, long now)
    {
        int highest = data.UnitCards.Keys.Select(HighestLevel).DefaultIfEmpty().Max();
        int[] cards = [.. data.UnitCards.Keys.Where(card => HighestLevel(card) >= Math.Min(Rank, highest)).Order()];
        int start = Rank * 5;
        return [.. Enumerable.Range(0, Math.Min(Lent, cards.Length))
            .Select(i => Unit(data, cards[(start + i * 5) % cards.Length], i + 1, now))
            .DistinctBy(unit => unit.card_id)];

        int HighestLevel(int card) => (int)data.Rarities[data.UnitCards[card].rarityId].maxLevel
            + data.UnitRanks.table.Select(static row => row.addMaxLevel).DefaultIfEmpty().Max();
    }

    /// <summary>Creates a unit with the strength that fits this player's rank.</summary>
    PlayerUnit Unit(GameData data, int card, int instance, long now)
    {
        var unit = UnitBox.Create(card, instance, now);
        int rarity = data.UnitCards[card].rarityId;
        while (TopLevel(unit) < Rank && TopLevel(unit, rank: unit.rank + 1) > TopLevel(unit)) unit.rank++;
        unit.r_unit_lv = Math.Clamp(Rank, 1, Math.Max(1, TopLevel(unit)));
        unit.t_exp = (int)data.UnitExperience.GetExp(rarity, unit.r_unit_lv);
        return unit;

        int TopLevel(PlayerUnit unit, int? rank = null) =>
            (int)data.Rarities[rarity].maxLevel + data.UnitRanks.GetData(rank ?? unit.rank).addMaxLevel;
    }

    static string? TextOf(PlayerUnit[] units, int place) =>
        place < units.Length ? Neighbourhood.TextOf(units[place]) : null;

    static IReadOnlyList<Neighbour> Read()
    {
        using var stream = typeof(Neighbour).Assembly.GetManifestResourceStream(typeof(Neighbour), "neighbours.tsv")!;
        using var lines = new StreamReader(stream);
        return [.. lines.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
            .Select(line => line.Split('\t'))
            .Select(cell => new Neighbour(cell[0], int.Parse(cell[1]), cell[2], cell[3]))];
    }
}
