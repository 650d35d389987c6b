/*
 * Picks one of a deck's filled places at random and plays that unit's voice; if the deck is empty
 * or the unit can't be created, it returns null without calling onEnd.
 */
namespace kvo.client.player;

public static class DeckDataUtil
{
    /// <summary>Lets a random unit of the deck speak.</summary>
    public static cSoundPlayer? PlayVoiceAtRandom(DeckData deck, eVoiceType voiceType, Action? onEnd)
    {
        int[] ids = [.. deck.GetSlots().Where(static id => id > 0)];
        if (ids.Length == 0
            || GameDataFactory.Instance.CreatePossUnitFromInvId(ids[Random.Shared.Next(ids.Length)]) is not { } unit)
            return null;

        return SoundManager.Instance.PlayVoice(unit.ResourceId, (int)unit.SdCharaDrawIllust, voiceType, onEnd);
    }
}
