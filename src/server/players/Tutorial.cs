using kvo.database;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>
/// The progress of a new player in the tutorial. The client shows the step after the last one here, so a step is only
/// entered when it is due.
/// </summary>
public sealed class Tutorial(Call call)
{
    const int Done = 9999, ReadyToDraw = 500, BeforeTheEnd = 900;

    static readonly int[] Order = [0, 100, 200, 250, 300, 350, ReadyToDraw, 600, 700, BeforeTheEnd, Done];

    // The client uses the same numbers of quests and cards.
    static readonly int[] FirstQuests = [10000, 10001, 10002];
    const int CardOfSecondQuest = 6, CardOfThirdQuest = 57;

    public bool IsOver => Progress == Done;
    public bool IsDrawNext => Progress == ReadyToDraw;

    int Progress => call.Player.Profile.Value.tutorial;
    int FourthQuest => call.Data.Settings.GetData(ExtraDefine.Int.Game_Tutorial_Quest_4);
    int FifthQuest => call.Data.Settings.GetData(ExtraDefine.Int.Game_Tutorial_Quest_5);
    int DrawnCard => call.Data.Settings.GetData(ExtraDefine.Int.Game_Tutorial_DeckUnitCardId);

    public void WinQuest(int quest)
    {
        int first = Array.IndexOf(FirstQuests, quest);
        if (first >= 0) Reach((first + 1) * 100);
        else if (quest == FourthQuest) Reach(ReadyToDraw);
        else if (quest == FifthQuest) Reach(BeforeTheEnd);
    }

    public void Draw() => Reach(600);

    /// <param name="units">The unit for each place.</param>
    public void ChangeDeck(IReadOnlyDictionary<int, int> units)
    {
        var cards = units.ToDictionary(unit => unit.Key, unit => call.Player.Units.Find(unit.Value)!.card_id);
        if (cards.ContainsValue(CardOfSecondQuest)) Reach(250);
        if (cards.ContainsValue(CardOfThirdQuest)) Reach(350);
        if (cards.GetValueOrDefault(call.Data.Settings.GetData(ExtraDefine.Int.Game_Tutorial_DeckSlot)) == DrawnCard)
            Reach(700);
    }

    /// <summary>
    /// Ends the tutorial. There is no request for reading its last page, but the login bonus comes right after that.
    /// </summary>
    public void GetLoginBonus() => Reach(Done);

    /// <summary>
    /// Skips the tutorial as if its quests were won: the player gets the units that would have joined, with some
    /// experience.
    /// </summary>
    public void Skip()
    {
        if (IsOver) return;

        foreach (int id in (int[])[.. FirstQuests, FourthQuest, FifthQuest])
        {
            if (call.Data.Quests.GetData(id) is { } quest && !(call.Player.Quests.Find(id)?.wins > 0))
                call.Quests.Win(quest, stars: 3, [.. call.Player.Units]);
        }
        if (call.Data.UnitCards.ContainsKey(DrawnCard) && call.Player.Units.All(unit => unit.card_id != DrawnCard))
            call.Delivery.GiveUnit(DrawnCard);
        Beginning.FillDeck(call);
        call.Player.Profile.Change().tutorial = Done;
    }

    void Reach(int step)
    {
        if (Array.IndexOf(Order, step) == Array.IndexOf(Order, Progress) + 1)
            call.Player.Profile.Change().tutorial = step;
    }
}
