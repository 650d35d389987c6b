/*
 * Creates a new player's single records, then gives the starting units and wallets and fills the
 * first deck. The records come first because giving relies on them: a present, for example, takes
 * its number from the play record. The deck has to wait until the units exist.
 */
using kvo.api;
using kvo.database;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>The possessions of a new player.</summary>
public sealed class Beginning(Call call)
{
    const string Name = "灯守り", Greeting = "よろしくお願いします";

    public void Make()
    {
        var player = call.Player;
        player.Profile.Put(new Player(player.Code, Name, 0, 0));
        player.Text.Put(new PlayerText(Name, Greeting));
        player.Record.Put(new PlayRecord { StartedAt = call.Now });
        player.Stamina.Put(call.Stamina.Full());
        player.Experience.Put(call.Rank.First());

        // A card that is listed twice awakens its unit instead of adding a second one.
        foreach (int card in call.Data.Settings.GetData(ExtraDefine.IntArray.Game_PlayerInitial_StartingUnits))
            call.Delivery.GiveUnit(card);
        // What doesn't fit into a wallet goes to the present box.
        foreach (var (rid, count) in Wallets(call.Data.Settings.GetData(ExtraDefine.String.Game_PlayerInitial_Wallets)))
            call.Delivery.Give(rid, count);

        FillDeck(call);
        if (!call.World.HasTutorial) call.Tutorial.Skip();
        call.Neighbours.Welcome(player.Code, call.Now);
    }

    /// <summary>Puts all units into the first deck.</summary>
    public static void FillDeck(Call call)
    {
        // Places count from 0, so unit 1000001 in the first place becomes "0:1000001".
        string[] slots = [.. call.Player.Units.Take(WireLimits.UnitsInDeck)
            .Select(static (unit, place) => $"{place}:{unit.instance_id}")];
        call.Player.Decks.Put(new Composition("unit_deck", 1, "", slots));
        call.Missions.Reach("deck_size", slots.Length);
    }

    /// <summary>Reads "point gold 3000; ticket quest_skip 5".</summary>
    static IEnumerable<(string Rid, int Count)> Wallets(string text) =>
        text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(entry => entry.Split(' ')).Select(word => (Resources.Id(word[0], word[1]), int.Parse(word[2])));
}
