namespace kvo.battle;

/// <summary>The weather over the field, which strengthens some and weakens others.</summary>
public sealed partial class WeatherManager(GameSystem battle)
{
    GameSystem Battle => battle;

    /// <summary>Null without weather.</summary>
    public ExtraDefine.Weather? Weather => throw new NotImplementedException();

    /// <summary>What the weather does to everybody; null without weather.</summary>
    public Ability? Ability => throw new NotImplementedException();

    /// <summary>A weaker weather never takes the place of a stronger one.</summary>
    /// <param name="abilityId">A row of the extra abilities.</param>
    /// <param name="duration">Steps; -1 for no end.</param>
    /// <param name="priority">A smaller number is stronger.</param>
    public void SetWeather(ExtraDefine.Weather weather, int abilityId, int duration = -1, int priority = 0) => throw new NotImplementedException();

    public void Action() => throw new NotImplementedException();
}
