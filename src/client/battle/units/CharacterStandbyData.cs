namespace kvo.client.battle.units;

/// <summary>A unit that waits to be deployed.</summary>
/// <param name="index">Its place in the list.</param>
public sealed class CharacterStandbyData(PlayerData characterData, int index)
{
    public PlayerData Data => characterData;
    public int Index => index;

    /// <summary>Steps until it may go.</summary>
    public int StandbyCount { get; set; } = characterData.Standby;
}
