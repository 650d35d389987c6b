namespace kvo.battle;

/// <summary>The numbers that a battle counts: time, lights, kills, losses, units sent, and stars.</summary>
public sealed partial class GameSystem
{
    public const int MaxEvaluation = 3;

    readonly List<int> m_dropItemList = [];

    /// <summary>
    /// The steps of the fight so far. It is -1 during the step before the first one, in which everybody appears who is
    /// there from the beginning.
    /// </summary>
    public int GameTime { get; private set; }

    /// <summary>The lights that are left; never below 0.</summary>
    public int CoreLife { get; private set; }

    /// <summary>How many more units can be sent.</summary>
    public int SortieCount { get; private set; }

    public int KillCount { get; private set; }

    /// <summary>The score of a battle without end.</summary>
    public int BossKillCount { get; private set; }

    public int DeadCount { get; private set; }

    /// <summary>The stars, from 0 to <see cref="MaxEvaluation"/>.</summary>
    public int Evaluation { get; private set; }

    /// <summary>Which of the quest's drops were won, in the order in which they fell.</summary>
    public IReadOnlyList<int> DropItemList => m_dropItemList;

    public GameTimeLimitCounter TimeLimit { get; } = new();

    /// <summary>Whether the battle was lost because the time is over, although the lamp still burns.</summary>
    public bool IsLostByTime => TimeLimit is { HasRunOut: true, BringsVictory: false } && CoreLife > 0;

    /// <summary>The fallen guest on whom the lamp depended; null while there is none.</summary>
    public Player? FallenGuest { get; private set; }

    public bool IsMaxEvaluation => Evaluation == MaxEvaluation;

    public void SetUndercardGameTime() => GameTime = -1;
    public void ResetGameTime() => GameTime = 0;
    public void CountupGameTime(int plus) => GameTime += plus;

    public void SetCoreLife(int life) => CoreLife = Math.Max(0, life);

    public void HealCoreLife(int heal) => SetCoreLife(CoreLife + heal);

    public void DamageCoreLife(int damage) => SetCoreLife(CoreLife - damage);

    /// <summary>Takes the lights that are lost with a guest.</summary>
    public void LoseGuest(Player guest)
    {
        FallenGuest = guest;
        DamageCoreLife(guest.DeadCoreDamage);
    }

    public void AddKillCount() => KillCount++;
    public void AddBossKillCount() => BossKillCount++;
    public void AddDeadCount() => DeadCount++;
    public void ResetDeadCount() => DeadCount = 0;

    public void PlusSortieCount(int count) => SortieCount += count;
    public void MinusSortieCount(int count) => SortieCount -= count;
    public void SetSortieCount(int count) => SortieCount = count;

    public void AddDropItem(int index) => m_dropItemList.Add(index);

    public void SetMaxEvaluation() => Evaluation = MaxEvaluation;

    /// <summary>All lights bring three stars, half of them two, and fewer one.</summary>
    public void Evaluate(int maxCoreLife)
    {
        int percent = maxCoreLife == 0 ? 0 : CoreLife * 100 / maxCoreLife;
        Evaluation = MaxEvaluation - (percent < 100 ? 1 : 0) - (percent < 50 ? 1 : 0);
    }
}
