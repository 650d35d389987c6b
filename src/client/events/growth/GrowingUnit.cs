namespace kvo.client.events;

/// <summary>Shows whom the steps of an event are about, also to those who don't have him yet.</summary>
static class GrowingUnit
{
    public static void Show(StandingPicture picture, EventCharacterGrowthData step, int canvasOrder)
    {
        if (GameDataFactory.Instance.CreatePlayerData(step.card_id) is not { } unit) return;

        picture.Setup(unit.ResourceId, CharacterType.DrawIllust.Normal, canvasOrder);
        picture.CreateCharacter();
    }
}
