namespace kvo.battle;

/// <summary>The weather over the field, which strengthens some and weakens others.</summary>
public sealed partial class WeatherManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();
}
