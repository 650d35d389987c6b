namespace kvo.client.battle;

/// <summary>
/// Names the present weather. Whenever one begins, it also says what that does. The same weather can begin again with
/// another effect.
/// </summary>
public sealed class WeatherPlate : Component
{
    /// <summary>Shown only while there is weather.</summary>
    [Template] SceneObject m_plate = null!;
    [Template] ImageView m_icon = null!;
    [Template] TextLabel m_name = null!;

    /// <summary>The effect of the weather that was announced last; each weather that begins has its own.</summary>
    Ability? m_announced;

    protected override void OnFirstFrame() => m_plate.IsActive = false;

    // Hot: every frame.
    protected override void OnFrame()
    {
        var manager = Object.GetAbove<GameScene>()?.Battle?.WeatherManager;
        if (manager == null || manager.Ability == m_announced) return;

        m_announced = manager.Ability;
        m_plate.IsActive = m_announced != null;
        if (manager is { Weather: { } weather, Ability: { } ability }) Show((int)weather, ability);
    }

    void Show(int weather, Ability ability)
    {
        cImageUtl.LoadStockOfImageSprite(m_icon, $"Weather/we_{weather}/we_{weather}_Icon.png");
        m_name.Text = GameDataFactory.Instance.Tables.WeatherTable.GetData(weather)?.name ?? "";
        var news = cMessageExpand.GetMessage(eMessage.TOAST_GAME_WEATHER, ability.GetName(), ability.GetText(null));
        cToastTypeExpand.MakeToast(eToastType.Bottom, news.message);
    }
}
