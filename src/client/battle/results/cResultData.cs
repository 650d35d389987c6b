using ServerData;

namespace kvo.client.battle;

/// <summary>What a run has brought, and how everything stood before: the result pages count from there.</summary>
public sealed partial class cResultData(
    eResultPagePrefabData callType, FinishQuestResponseBase res, ExpModule beforeExpModule, DeckData deck,
    IEnumerable<UnitBasisData> resultAcquired,
    IEnumerable<UnitBasisData> beforeUnits, long tryNum, int beforeLevel, Action? finishCallback,
    Dictionary<string, (int Count, int Cap)> prevWalletList)
{
    public eResultPagePrefabData CallType { get; private set; } = callType;

    public FinishQuestResponseBase Res => res;
    public ExpModule BeforeExpModule => beforeExpModule;

    /// <summary>Who fought.</summary>
    public DeckData Deck => deck;

    /// <summary>Every unit that the player had before.</summary>
    public IReadOnlyList<UnitBasisData> ResultAcquired { get; } = [.. resultAcquired];

    /// <summary>Those of the deck as they were before, in the order of their slots.</summary>
    public IReadOnlyList<UnitBasisData> BeforeUnits { get; } = [.. beforeUnits];

    /// <summary>1 for a battle.</summary>
    public long TryNum => tryNum;
    public int BeforeLevel => beforeLevel;

    /// <summary>What comes after the result pages.</summary>
    public Action? FinishCallback => finishCallback;

    /// <summary>By resource: how many there were, and how many there can be.</summary>
    public Dictionary<string, (int Count, int Cap)> PrevWalletList => prevWalletList;

    public bool IsEndless { get; private set; }
    public int EndlessKillCount { get; private set; }

    /// <summary>The player's best before this battle.</summary>
    public int EndlessMaxKillCount { get; private set; }
    public bool IsTrainingEvent { get; private set; }
    public int TrainingEventRank { get; private set; }

    public void SetEndlessData(int killCount, int maxKillCount) =>
        (IsEndless, EndlessKillCount, EndlessMaxKillCount) = (true, killCount, maxKillCount);
    public void SetTrainingEventData(int trainingRank) => (IsTrainingEvent, TrainingEventRank) = (true, trainingRank);
    public void ChangeType(eResultPagePrefabData callType) => CallType = callType;
}
