namespace kvo.client.events;

/// <summary>Shows the unit that grows with a festival, also to players who don't have it yet.</summary>
static class GrowingUnit
{
    public static void Show(StandingPicture picture, EventCharacterGrowthData step, int canvasOrder)
    {
        if (GameDataFactory.Instance.CreatePlayerData(step.card_id) is { } unit)
            picture.Show(unit.ResourceId, orderInLayer: canvasOrder);
    }
}
