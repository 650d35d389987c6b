using kvo.battle;
using kvo.battle.tests;
using kvo.client;
using kvo.client.battle;
using kvo.client.net;
using kvo.client.player;
using kvo.database;

namespace kvo.bench.month;

sealed partial class MonthPlayer
{
    /// <summary>Lost so often, a quest has to wait until tomorrow; the rest of the day goes into growing.</summary>
    const int TriesADay = 2;

    /// <summary>How far above his team a quest may be for him to try it.</summary>
    const int Daring = 2;

    const double FightStepsAMinute = 2 * 30 * 60, MinutesBetween = .75, MinutesOfStory = 1;

    static readonly string[] Potions = ["ramune_s", "ramune_m", "ramune_l"];

    readonly Dictionary<int, int> m_lost = [], m_lostToday = [];
    readonly HashSet<int> m_wonToday = [];
    int m_fights;

    /// <summary>How often he has lost each quest.</summary>
    public IReadOnlyDictionary<int, int> Losses => m_lost;

    /// <summary>Fights until his time is over or his stamina is used up.</summary>
    public void Play(double minutes)
    {
        for (double end = Log.Minutes + minutes; Log.Minutes < end;)
        {
            Grow();
            if (Choose() is not { } quest) return;

            if (CanPay(quest)) Fight(quest);
            else if (!Drink()) return;
        }
    }

    void WakeUp()
    {
        m_lostToday.Clear();
        m_wonToday.Clear();
    }

    /// <summary>
    /// Keys are for caves. Then comes whatever is new, then each of the other things once a day, and in the end what
    /// the team's equipment is made of.
    /// </summary>
    QuestData? Choose()
    {
        double most = TeamLevel + Daring;
        var wanted = MissingMaterials();
        var open = QuestDataBase.Instance.GetAllUnlockedQuests()
            .Where(quest => !quest.IsEndless && (!quest.IsConsumption || CanPay(quest))
            && (quest.RecommendLevel <= most || quest.RecommendLevel <= 1 + Daring)
            && m_lostToday.GetValueOrDefault(quest.Id) < TriesADay).ToList();
        return open.Where(static quest => quest.IsConsumption).MaxBy(static quest => quest.RecommendLevel)
            ?? open.Where(static quest => !quest.IsClear).MinBy(static quest => quest.RecommendLevel)
            ?? open.Where(quest => !IsStory(quest) && !m_wonToday.Contains(quest.Id))
                .MaxBy(static quest => quest.RecommendLevel)
            ?? open.Where(IsStory).OrderByDescending(quest =>
                quest.GetClearRewardArrays().Where(reward => wanted.Contains(reward.GetRid()))
                    .Sum(static reward => reward.Count))
                .ThenByDescending(static quest => quest.RecommendLevel).FirstOrDefault();
    }

    static bool IsStory(QuestData quest) => quest.Category is eQuestCategory.StoryNormal or eQuestCategory.StoryHard;

    static bool CanPay(QuestData quest) =>
        (quest.IsConsumption ? quest.ConsumptionItem?.GetPossNum() ?? 0 : User.Stamina) >= quest.mana;

    void Fight(QuestData quest)
    {
        string txid = "";
        Ask(() => ServerAccessManager.Instance.StartQuest(
            quest.Id, 1, rentalOwner: null, reply => txid = reply.txid, null));
        game.Driver.WaitUntil(() => txid != "", "the quest begins");
        var battle =
            SamplePlayer.Begin(quest.Row, BattleTeam.OfSelectedDeck().CreateRoster(), seed: ++m_fights);
        int steps = SamplePlayer.Play(battle);
        bool isWon = battle.Loop.Phase == eGamePhase.Victory;
        Ask(() => ServerAccessManager.Instance.FinishQuest(txid, isWon ? "COMPLETE" : "FAILURE", battle.Evaluation,
            score: 0, User.GetDropItemArray().Select(static drop => drop.slot), null, null));

        if (!quest.IsConsumption) Log.StaminaSpent += quest.mana;
        Log.Minutes += steps / FightStepsAMinute + MinutesBetween
            + (quest.IsClear || !quest.IsStoryQuest ? 0 : MinutesOfStory);
        if (isWon)
        {
            Log.Won++;
            m_wonToday.Add(quest.Id);
            return;
        }
        Log.Lost++;
        m_lost[quest.Id] = m_lost.GetValueOrDefault(quest.Id) + 1;
        m_lostToday[quest.Id] = m_lostToday.GetValueOrDefault(quest.Id) + 1;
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
