namespace kvo.client.player;

/// <summary>A unit in the bar from which units are sent into the battle.</summary>
public sealed class cIconKeysDataPlayer(eIconType type, CharacterStandbyData unitData) : cIconKeysDataUnit(type,
    unitData.Data, unitData.Index)
{
    public CharacterStandbyData StandbyData => unitData;
}
