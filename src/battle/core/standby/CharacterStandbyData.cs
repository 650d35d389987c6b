namespace kvo.battle;

/// <summary>A unit that waits to be sent out.</summary>
public sealed partial class CharacterStandbyData(PlayerData characterData, int index)
{
    public PlayerData Data => characterData;

    /// <summary>The number by which commands call it.</summary>
    public int Index => index;

    /// <summary>Steps until it may go.</summary>
    public int StandbyCount { get; set; } = characterData.Standby;
}
