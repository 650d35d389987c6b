namespace kvo.battle;

/// <summary>The stage: its ground, its roads, and who comes when.</summary>
public sealed partial class MapManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public int MaxCoreLife => throw new NotImplementedException();

    /// <summary>Before anybody acts.</summary>
    public void EarlyAction() => throw new NotImplementedException();

    /// <summary>Enemies enter here.</summary>
    public void LateAction() => throw new NotImplementedException();

    /// <summary>Everybody has come, those included who needn't be beaten.</summary>
    public bool IsFinishedAllEvents() => throw new NotImplementedException();

    /// <summary>False when there is no further wave.</summary>
    public bool OpenNextWave() => throw new NotImplementedException();
}
