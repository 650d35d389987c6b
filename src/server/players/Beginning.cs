using kvo.api;
using kvo.database;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>
/// What a new player has. Who begins behind the tutorial has won its quests already:
/// the friends who would have joined there are with him, and have learned something.
/// </summary>
public sealed class Beginning(Call call)
{
    public const int TutorialDone = 9999;

    const string Name = "灯守り", Greeting = "よろしくお願いします";

    // The client knows the first three by these numbers as well.
    static readonly int[] FirstQuests = [10000, 10001, 10002];

    public void Make()
    {
        var player = call.Player;
        player.Profile.Put(new Player(player.Code, Name, 0, 0));
        player.Text.Put(new PlayerText(Name, Greeting));
        player.Record.Put(new PlayRecord { StartedAt = call.Now });
        player.Stamina.Put(StaminaMeter.Full(call.Data, call.Now));
        player.Experience.Put(PlayerRank.First(call.Data));

        foreach (int card in call.Data.Settings.GetData(ExtraDefine.IntArray.Game_PlayerInitial_StartingUnits)) call.Delivery.GiveUnit(card);
        foreach (var (rid, count) in Wallets(call.Data.Settings.GetData(ExtraDefine.String.Game_PlayerInitial_Wallets))) call.Delivery.Give(rid, count);

        FinishTutorial();
        MakeDeck();
        call.Neighbours.Welcome(player.Code, call.Now);
    }

    void FinishTutorial()
    {
        var settings = call.Data.Settings;
        foreach (int id in (int[])[.. FirstQuests, settings.GetData(ExtraDefine.Int.Game_Tutorial_Quest_4), settings.GetData(ExtraDefine.Int.Game_Tutorial_Quest_5)])
        {
            if (call.Data.Quests.GetData(id) is { } quest) call.Quests.Win(quest, stars: 3, [.. call.Player.Units]);
        }
        int drawn = settings.GetData(ExtraDefine.Int.Game_Tutorial_DeckUnitCardId);
        if (call.Data.UnitCards.ContainsKey(drawn)) call.Delivery.GiveUnit(drawn);
        call.Player.Profile.Change().tutorial = TutorialDone;
    }

    void MakeDeck()
    {
        var slots = call.Player.Units.Take(10).Select((unit, place) => $"{place}:{unit.instance_id}");
        call.Player.Decks.Put(new Composition("unit_deck", 1, "", [.. slots]));
    }

    /// <summary>Reads "point gold 3000; ticket quest_skip 5".</summary>
    static IEnumerable<(string Rid, int Count)> Wallets(string text) =>
        text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(entry => entry.Split(' ')).Select(word => (Resources.Id(word[0], word[1]), int.Parse(word[2])));
}
