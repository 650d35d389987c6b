namespace kvo.client.player;

/// <summary>A unit in the list from which a battle is fought.</summary>
public sealed class cIconKeysDataPlayer(eIconType type, CharacterStandbyData unitData) : cIconKeysDataUnit(type,
    unitData.Data, unitData.Index)
{
    public CharacterStandbyData StandbyData => unitData;
}
