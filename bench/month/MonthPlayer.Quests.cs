using kvo.battle.tests;
using kvo.client;
using kvo.client.battle;
using kvo.client.net;
using kvo.client.player;

namespace kvo.bench.month;

sealed partial class MonthPlayer
{
    /// <summary>
    /// After the team has grown by this many levels, the player tries a quest again that was given up for the day.
    /// </summary>
    const int LevelsToTryAgain = 2;

    const double FightStepsAMinute = 2 * 30 * 60, MinutesBetween = .75, MinutesOfStory = 1;

    static readonly string[] Potions = ["ramune_s", "ramune_m", "ramune_l"];

    readonly HashSet<int> m_wonToday = [];

    /// <summary>The level of the team when it lost a quest.</summary>
    readonly Dictionary<int, double> m_lostAt = [];
    readonly Dictionary<int, int> m_tries = [];
    int m_fights;

    /// <summary>
    /// Plays until the time is over or the stamina is used up. The rest of the stamina is spent with tickets.
    /// </summary>
    public void Play(double minutes)
    {
        for (double end = Log.Minutes + minutes; Log.Minutes < end;)
        {
            Grow();
            if (Choose() is not { } quest) break;

            if (CanPay(quest)) Fight(quest);
            else if (!Drink()) break;
        }
        while (Delegate()) Grow();
    }

    /// <summary>
    /// Chooses the next quest: caves if there are keys, then new quests, then each of the others once a day, and
    /// finally quests with materials for the team. Those come between new quests when half of the team can't grow
    /// without them.
    /// </summary>
    QuestData? Choose()
    {
        double most = TeamLevel + habits.Daring;
        var open = QuestDataBase.Instance.GetAllUnlockedQuests()
            .Where(quest => !quest.IsEndless && (!quest.IsConsumption || CanPay(quest))
                && (quest.RecommendLevel <= most || quest.RecommendLevel <= 1 + habits.Daring)
                && (Log.Losses.Count(quest.Id.Equals) < habits.TriesADay
                    || TeamLevel >= m_lostAt[quest.Id] + LevelsToTryAgain))
            .ToList();
        var source = FindSource(open.Where(IsStory));
        if (IsHeldUp && m_fights % 2 == 0 && source is { IsClear: true }) return source;

        return open.Where(static quest => quest.IsConsumption).MaxBy(static quest => quest.RecommendLevel)
            ?? open.Where(static quest => !quest.IsClear).MinBy(static quest => quest.RecommendLevel)
            ?? open.Where(quest => !IsStory(quest) && !m_wonToday.Contains(quest.Id))
                .MaxBy(static quest => quest.RecommendLevel)
            ?? source;
    }

    static bool IsHeldUp => Team.Count(static id =>
        GameDataFactory.Instance.CreatePossUnitFromInvId(id)!.IsLevelMax) * 2 >= Team.Count();

    /// <summary>The quest with the most materials for the team's equipment, or else the hardest one.</summary>
    static QuestData? FindSource(IEnumerable<QuestData> quests)
    {
        var wanted = MissingMaterials();
        return quests.OrderByDescending(quest => quest.GetClearRewardArrays()
                .Where(reward => wanted.Contains(reward.GetRid())).Sum(static reward => reward.Count))
            .ThenByDescending(static quest => quest.RecommendLevel).FirstOrDefault();
    }

    static bool IsStory(QuestData quest) => quest.Category is eQuestCategory.StoryNormal or eQuestCategory.StoryHard;

    static bool CanPay(QuestData quest) =>
        (quest.IsConsumption ? quest.ConsumptionItem?.GetPossNum() ?? 0 : User.Stamina) >= quest.mana;

    void Fight(QuestData quest)
    {
        string txid = "";
        bool wasClear = quest.IsClear;
        Ask(() => ServerAccessManager.Instance.StartQuest(
            quest.Id, 1, rentalOwner: null, reply => txid = reply.txid, null));
        game.Driver.WaitUntil(() => txid != "", "the quest begins");
        var team = BattleTeam.OfSelectedDeck().CreateRoster().ToArray();
        // Whoever has lost sends the units in another order, and keeps it as long as it wins. With the old one the same
        // team would always lose again.
        int losses = m_tries.GetValueOrDefault(quest.Id);
        if (losses > 0) new Random(losses).Shuffle(team);
        var battle = SamplePlayer.Begin(quest.Row, team, seed: ++m_fights);
        int steps = SamplePlayer.Play(battle, closesRoads: losses % 2 == 1);
        bool isWon = battle.Loop.Phase == eGamePhase.Victory;
        Ask(() => ServerAccessManager.Instance.FinishQuest(txid, isWon ? "COMPLETE" : "FAILURE", battle.Evaluation,
            score: 0, User.GetDropItemArray().Select(static drop => drop.slot), null, null));

        if (!quest.IsConsumption) Log.StaminaSpent += quest.mana;
        Log.Minutes += steps / FightStepsAMinute + MinutesBetween
            + (quest.IsClear || !quest.IsStoryQuest ? 0 : MinutesOfStory);
        if (isWon)
        {
            Log.Won++;
            if (!wasClear) Log.NewQuests.Add(quest.Id);
            m_wonToday.Add(quest.Id);
            return;
        }
        Log.Losses.Add(quest.Id);
        m_tries[quest.Id] = m_tries.GetValueOrDefault(quest.Id) + 1;
        m_lostAt[quest.Id] = TeamLevel;
    }

    /// <summary>Lets units win a quest alone once. False when that isn't possible.</summary>
    bool Delegate()
    {
        if (cWalletManager.Instance.GetValue("ticket", "quest_skip") == 0
            || FindSource(QuestDataBase.Instance.GetAllUnlockedQuests().Where(static quest =>
                quest.IsComplete && !quest.IsConsumption && quest.mana <= User.Stamina)) is not { } quest) return false;

        Ask(() => ServerAccessManager.Instance.SkipQuest(quest.Id, FormationData.ChosenNumber, 1, null, null));
        Log.StaminaSpent += quest.mana;
        Log.Delegated++;
        return true;
    }

    bool Drink()
    {
        if (Array.Find(Potions, static name => cWalletManager.Instance.GetPossessCount("potion", name) > 0)
            is not { } potion)
            return false;

        Ask(() => ServerAccessManager.Instance.RestoreStamina(
            cWalletManager.Instance.CreateWallet("potion", potion, 1)!, 1, null, null));
        return true;
    }
}
