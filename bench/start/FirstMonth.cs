/*
 * Plays thirty days against a running game and prints how the player stands after each. A day
 * collects rewards, draws, fights until stamina, tries or the limit of fights end it, reports, and
 * sleeps until the next morning. Requests go through Ask, which returns when the connection is
 * idle, so the code after it can read the new state from the client's singletons. Battles are
 * played by SamplePlayer, and only their start and result go to the server. The results come from
 * the counts that Play keeps over the whole month.
 */
using kvo.app.workshop;
using kvo.battle;
using kvo.battle.tests;
using kvo.client;
using kvo.client.battle;
using kvo.client.net;
using kvo.client.player;
using kvo.client.ui;
using kvo.database;

namespace kvo.bench.start;

/// <summary>
/// A month of a player who takes what is offered, draws when he can, raises his team and goes on with the story. It
/// tells where he is held up, and whether stones, gold and stamina run dry or pile up. Tune the tables with what it
/// finds.
/// </summary>
sealed class FirstMonth : Measurement
{
    const int Days = 30;

    /// <summary>Lost so often, a quest has to wait until tomorrow; the rest of the day goes into growing.</summary>
    const int TriesADay = 2;

    /// <summary>An hour's worth.</summary>
    const int FightsADay = 25;
    /// <summary>
    /// Also the sorting place of units outside the sample team, which puts them after its members
    /// at places 0 to 9.
    /// </summary>
    const int TeamSize = 10;
    const string TenDraws = "gacha.normal_10", FreeDraw = "gacha.normal_free";
    const int TenDrawsCost = 500;

    /// <summary>
    /// Losses by quest id over the whole month; unlike the day's own count in Play it is never
    /// cleared.
    /// </summary>
    readonly Dictionary<int, int> m_lost = [];
    PlayedGame m_game = null!;
    /// <summary>
    /// Only first wins count as won. The number of fights serves as the seed of the next battle.
    /// </summary>
    int m_won, m_fights;

    static UserData User => UserData.Instance;

    public override IEnumerable<Result> Run()
    {
        using (m_game = new PlayedGame())
        {
            m_game.GoHome();
            for (int day = 1; day <= Days; day++)
            {
                // Rewards come before draws because they can bring the stones that pay for them.
                Collect();
                Draw();
                Play();
                Report(day);
                Sleep();
            }
            yield return new Result("quests of the story won in a month", m_won, "", Least: 25);
            // The most losses that a single quest has caused, or 0 if no fight was lost.
            yield return new Result(
                "tries that the hardest of them took", m_lost.Values.DefaultIfEmpty().Max(), "", Most: 12);
            yield return new Result("stones left over", Stones, "", Most: 5000);
        }
    }

    static long Stones => cWalletManager.Instance.GetValue("point", "stone");

    /// <summary>Sends a request and waits for its answer, and for whatever the answer asks for.</summary>
    void Ask(Action request)
    {
        request();
        // One frame passes before the connection is looked at, which gives what the request sets
        // off time to start.
        m_game.Driver.Frames(1);
        m_game.Driver.WaitUntil(static () => !ServerAccessManager.Instance.IsConnecting, "the server answers");
    }

    /// <summary>The next morning the home begins anew, with the login bonus.</summary>
    void Sleep()
    {
        // Moving the clock isn't enough: leaving the home and coming back opens it anew, and the
        // windows that then appear have to be closed before the day goes on.
        m_game.Game.Host.Skip(TimeSpan.FromDays(1));
        m_game.Driver.Tap("ユニット");
        m_game.Driver.Wait(1f);
        m_game.Driver.Tap("ホーム");
        m_game.Driver.Wait(4f);
        m_game.CloseWhatOpens();
    }

    void Collect()
    {
        foreach (int category in MissionDataBase.Instance.GetArray().Select(static mission => mission.category)
            .Distinct())
            Ask(() => ServerAccessManager.Instance.GetMissions(category,
                static reply => User.MissionState.UpdateMissionStates(reply.missionState!), null));
        // Copied into an array after the states of all categories have arrived, because claiming
        // rewards can change the list. Missions that are achieved only by claiming wait for the
        // next day's call.
        int[] achieved = [.. User.MissionState.MissionStates.Where(static one => one.IsAchieved)
            .Select(static one => one.MissionId)];
        // 45 missions go out as 20, 20 and 5; with none, nothing is sent.
        foreach (int[] some in achieved.Chunk(20))
            Ask(() => ServerAccessManager.Instance.ReceiveMissionRewards(some, null, null));

        // Filled by the callback while Ask waits. One page is opened a day, so presents beyond the
        // first 20 stay until later.
        int[] presents = [];
        Ask(() => ServerAccessManager.Instance.GetPresents("main", pageSize: 20, order: 1,
            reply => presents = [.. reply.items.Select(static item => item.no)], null));
        if (presents.Length > 0) Ask(() => ServerAccessManager.Instance.OpenPresents("main", presents, null, null));
    }

    void Draw()
    {
        Ask(static () => ServerAccessManager.Instance.DrawGacha(FreeDraw, 1, null, null));
        // The stones are read again after each reply: 1,300 pay for two draws and leave 300,
        // unless the draws bring some.
        while (Stones >= TenDrawsCost)
            Ask(static () => ServerAccessManager.Instance.DrawGacha(TenDraws, 1, null, null));
    }

    /// <summary>Goes on with the story while he has stamina; what beats him today he leaves for tomorrow.</summary>
    void Play()
    {
        var lostToday = new Dictionary<int, int>();
        for (int fight = 0; fight < FightsADay; fight++)
        {
            // Repeated before each fight, so that what the last one brought is used at once.
            Feed();
            Equip();
            // Asked anew each time, because a win can change which quests are open and cleared.
            var open = QuestDataBase.Instance.GetQuest(eQuestCategory.StoryNormal).OrderBy(static quest => quest.Id)
                .ToList();
            // The first quest not yet won, by id, unless it was lost twice today; if none is left,
            // the latest one won is repeated. With 5 won and 6 lost twice, he tries 7 if it is
            // open, or else repeats 5.
            var next = open.Find(quest => !quest.IsClear && lostToday.GetValueOrDefault(quest.Id) < TriesADay)
                ?? open.FindLast(static quest => quest.IsClear);
            // Ends the day even if a cheaper quest could still be paid for.
            if (next == null || next.Row.mana > User.Stamina) return;

            // Read before the fight, since winning clears the quest.
            bool isNew = !next.IsClear;
            bool isWon = Fight(next);
            if (isWon && isNew) m_won++;
            if (isWon) continue;

            lostToday[next.Id] = lostToday.GetValueOrDefault(next.Id) + 1;
            m_lost[next.Id] = m_lost.GetValueOrDefault(next.Id) + 1;
        }
    }

    bool Fight(QuestData quest)
    {
        // The reply to the start sets this id, and the finish has to send the same one, so the
        // battle waits until it isn't empty.
        string txid = "";
        Ask(() => ServerAccessManager.Instance.StartQuest(
            quest.Id, 1, rentalOwner: null, reply => txid = reply.txid, null));
        m_game.Driver.WaitUntil(() => txid != "", "the quest begins");
        // The seed rises with each fight, from 1, so a repeated quest isn't fought with the same
        // seed again.
        var battle =
            SamplePlayer.Begin(quest.Row, BattleTeam.OfSelectedDeck().CreateRoster(), seed: ++m_fights);
        SamplePlayer.Play(battle);
        // Any phase other than victory counts as a loss and is reported as a failure.
        bool isWon = battle.Loop.Phase == eGamePhase.Victory;
        Ask(() => ServerAccessManager.Instance.FinishQuest(txid, isWon ? "COMPLETE" : "FAILURE", battle.Evaluation,
            score: 0, User.GetDropItemArray().Select(static drop => drop.slot), null, null));
        return isWon;
    }

    /// <summary>Those whom the story brings come along, then the strongest, and
    /// the weakest of them eats first.</summary>
    void Feed()
    {
        var factory = GameDataFactory.Instance;
        // Of several copies of a unit the first one listed stays, whatever its level. Members of
        // the sample team come in its order, the others by rarity times ten plus level: rarity 3
        // at level 20 makes 50 and beats rarity 2 at level 25 with 45.
        var team = User.GetAllPossUnitData().Select(unit => (unit.InvId, Data: factory.CreatePlayerData(unit, false)!))
            .DistinctBy(static unit => unit.Data.Id)
            .OrderBy(static unit => Array.IndexOf(SamplePlayer.Team, unit.Data.Id) is var place and >= 0
                ? place : TeamSize)
            .ThenByDescending(static unit => unit.Data.Rarity * 10 + unit.Data.Level).Take(TeamSize)
            .ToList();
        // The change is made in a copy, which replaces the client's deck only when the server has
        // answered.
        var deck = BattleTeam.SelectedDeck.Clone();
        deck.SetSlots([.. team.Select(static unit => unit.InvId)]);
        Ask(() => ServerAccessManager.Instance.UpdateTeam(deck,
            _ => User.GetFormationData().OverwriteDeckData(deck), null));

        const string Food = "unit_exp";
        var wallet = cWalletManager.Instance;
        foreach (string name in wallet.GetWalletNames(Food))
        {
            long count = wallet.GetPossessCount(Food, name);
            // Built anew for each kind of food, since the last meal may have raised a level and
            // made another unit the weakest.
            var hungry = team.Select(unit => (unit.InvId, Data: factory.CreatePossUnitFromInvId(unit.InvId)!))
                .Where(static unit => !unit.Data.IsLevelMax).OrderBy(static unit => unit.Data.Level).ToList();
            if (count == 0 || hungry.Count == 0 || wallet.CreateWallet(Food, name, count) is not { } entry) continue;

            // The whole stock of this food goes to one unit. If the gold doesn't suffice for all
            // of it, none is given.
            UnitCommonDataManager.MaterialData food = new(new cIconKeysDataWallet(eIconType.ViewerItem, entry), count);
            if (UnitCommonDataManager.Instance.GetReinforceGold([food]) > wallet.GetValue("point", "gold")) continue;

            Ask(() => ServerAccessManager.Instance.ReinforceUnit(hungry[0].InvId, [food], null, null));
        }
    }

    /// <summary>Puts on what is there; who wears everything and can learn no more changes his class.</summary>
    void Equip()
    {
        // A slot with id 0 is empty.
        foreach (int id in BattleTeam.SelectedDeck.GetSlots().Where(static id => id != 0))
        {
            if (GameDataFactory.Instance.CreatePossUnitFromInvId(id) is not { } unit) continue;

            // Without a pattern there is nothing to put on, but the class change below is still
            // tried.
            string[] pieces = unit.GetTargetEquipmentPatterns()?.pattern ?? [];
            for (int slot = 0; slot < pieces.Length; slot++)
            {
                int place = slot;
                // Slots and stock are read again for each piece, so one that was just put on and
                // used up isn't sent twice.
                if (User.GetPossUnitFromInvId(id)!.IsEquippedSlot(slot)
                    || EquipmentManager.Instance.CreateData(pieces[slot]) is not { } piece
                    || EquipmentManager.Instance.GetPossessCount(piece.ItemId) == 0)
                    continue;

                Ask(() => ServerAccessManager.Instance.SetEquipment(id, place, piece.Id, null, null));
            }
            // The unit is created again because the copy from above doesn't show the pieces put on
            // since. Without a cost entry for the next rank, or with too little of its resource,
            // the class stays.
            if (GameDataFactory.Instance.CreatePossUnitFromInvId(id)!.CanClassChange()
                && ClassChangeCostDataBase.Instance.GetData(unit.Rarity, unit.Rank + 1) is { } cost
                && cWalletManager.Instance.GetPossessCountByResourceId(cost.cost_resource) >= cost.cost_num)
                Ask(() => ServerAccessManager.Instance.ClassChange(id, null, null));
        }
    }

    void Report(int day)
    {
        long gold = cWalletManager.Instance.GetValue("point", "gold");
        // The player must own at least one unit, as Max throws on an empty list.
        var levels = User.GetAllPossUnitData()
            .Select(static unit => GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!.Level).ToList();
        string lost = string.Join(", ", m_lost.Select(static one => $"{one.Key} {one.Value}x"));
        Console.WriteLine(
            $"  day {day}: {m_won} won, rank {User.Level}, {Stones} stones, {gold} gold, {User.Stamina} stamina, "
            + $"{levels.Count} units up to level {levels.Max()}, lost {lost}");
    }
}
