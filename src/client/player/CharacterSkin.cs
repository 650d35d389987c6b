namespace kvo.client.player;

/// <summary>The costumes that the player has for a unit's card.</summary>
public sealed class CharacterSkin(int charaId, int currentSkinId, IEnumerable<int> haveSkinIds)
{
    public int CharaId => charaId;
    public int CurrentSkinId { get; set; } = currentSkinId;
    public List<int> HaveSkinIds { get; } = [.. haveSkinIds];
}
