namespace kvo.client.battle;

/// <summary>Names the present weather. When the weather changes, it also says what the new one does.</summary>
public sealed class WeatherPlate : Component
{
    /// <summary>Shown only while there is weather.</summary>
    [Template] SceneObject m_plate = null!;
    [Template] ImageView m_icon = null!;
    [Template] TextLabel m_name = null!;

    ExtraDefine.Weather? m_weather;

    protected override void OnFirstFrame() => m_plate.IsActive = false;

    // Hot: every frame.
    protected override void OnFrame()
    {
        var manager = Object.GetAbove<GameScene>()?.Battle?.WeatherManager;
        if (manager == null || manager.Weather == m_weather) return;

        m_weather = manager.Weather;
        m_plate.IsActive = m_weather != null;
        if (m_weather is { } weather && manager.Ability is { } ability) Show((int)weather, ability);
    }

    void Show(int weather, Ability ability)
    {
        cImageUtl.LoadStockOfImageSprite(m_icon, $"Weather/we_{weather}/we_{weather}_Icon.png");
        m_name.Text = GameDataFactory.Instance.Tables.WeatherTable.GetData(weather)?.name ?? "";
        var news = cMessageExpand.GetMessage(eMessage.TOAST_GAME_WEATHER, ability.GetName(), ability.GetText(null));
        cToastTypeExpand.MakeToast(eToastType.Bottom, news.message);
    }
}
