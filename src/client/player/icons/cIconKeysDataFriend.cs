namespace kvo.client.player;

/// <summary>A unit that another player lends.</summary>
public sealed class cIconKeysDataFriend(eIconType type, CharacterDataBase unitData, int id,
    string frindId) : cIconKeysDataUnit(type, unitData, id)
{
    /// <summary>The code of the player who lends it.</summary>
    public string FrindId => frindId;
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataFriend other && other.FrindId == frindId && base.Equals(data);
}
