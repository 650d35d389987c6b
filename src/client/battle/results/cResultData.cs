using ServerData;

namespace kvo.client.battle;

/// <summary>What a run has brought, and the player's state before it. The result pages show the difference.</summary>
public sealed partial class cResultData(
    eResultPagePrefabData callType, FinishQuestResponseBase res, ExpModule beforeExpModule, DeckData deck,
    IEnumerable<UnitBasisData> resultAcquired,
    IEnumerable<UnitBasisData> beforeUnits, long tryNum, int beforeLevel, Action? finishCallback,
    Dictionary<string, (int Count, int Cap)> prevWalletList)
{
    public eResultPagePrefabData CallType { get; private set; } = callType;

    public FinishQuestResponseBase Res => res;
    public ExpModule BeforeExpModule => beforeExpModule;

    /// <summary>The deck that was played with.</summary>
    public DeckData Deck => deck;

    /// <summary>Every unit that the player had before the run.</summary>
    public IReadOnlyList<UnitBasisData> ResultAcquired { get; } = [.. resultAcquired];

    /// <summary>The units of the deck as they were before the run, in the order of their places.</summary>
    public IReadOnlyList<UnitBasisData> BeforeUnits { get; } = [.. beforeUnits];

    /// <summary>How many runs the result covers; 1 for a battle.</summary>
    public long TryNum => tryNum;
    public int BeforeLevel => beforeLevel;

    /// <summary>Called after the last result page.</summary>
    public Action? FinishCallback => finishCallback;

    /// <summary>The player's resources before the run: how many of each, and the most that can be kept.</summary>
    public Dictionary<string, (int Count, int Cap)> PrevWalletList => prevWalletList;

    public bool IsEndless { get; private set; }
    public int EndlessKillCount { get; private set; }

    /// <summary>The player's record before this battle.</summary>
    public int EndlessMaxKillCount { get; private set; }
    public bool IsTrainingEvent { get; private set; }
    public int TrainingEventRank { get; private set; }

    public void SetEndlessData(int killCount, int maxKillCount) =>
        (IsEndless, EndlessKillCount, EndlessMaxKillCount) = (true, killCount, maxKillCount);
    public void SetTrainingEventData(int trainingRank) => (IsTrainingEvent, TrainingEventRank) = (true, trainingRank);
    public void ChangeType(eResultPagePrefabData callType) => CallType = callType;
}
