namespace kvo.client.battle;

/// <summary>
/// The pictures of the weather, such as snow and wind, over the whole field. They fade in and out slowly.
/// </summary>
sealed class WeatherView(BattleViews views)
{
    /// <summary>How many seconds the pictures take to fade in or out.</summary>
    const float FadeSeconds = 1f;

    /// <summary>How much of the field the camera sees at the usual zoom, in field units.</summary>
    const float UsualHeight = 7.2f;

    sealed class Layer(SceneObject shown)
    {
        /// <summary>All pictures of the weather with their own transparency.</summary>
        readonly List<(SpriteView View, float Alpha)> m_sprites =
            [.. shown.GetAllBelow<SpriteView>().Select(static sprite => (sprite, sprite.Color.A))];
        readonly List<Particles> m_particles = shown.GetAllBelow<Particles>();
        float m_alpha;

        public bool IsEnding { get; private set; }

        public void Stop()
        {
            IsEnding = true;
            foreach (var particles in m_particles) particles.StopThrowing();
        }

        /// <summary>False when the last picture has faded out.</summary>
        public bool Update()
        {
            m_alpha = Math.Clamp(m_alpha + (IsEnding ? -1f : 1f) * Clock.FrameTime / FadeSeconds, 0f, 1f);
            foreach (var (sprite, alpha) in m_sprites) sprite.Color = sprite.Color.WithAlpha(alpha * m_alpha);
            FillView(shown.Place);
            if (!IsEnding || m_alpha > 0f || m_particles.Exists(static particles => particles.IsBusy)) return true;

            shown.Destroy();
            return false;
        }

        /// <summary>
        /// The weather fills the view, however large the map is and however far the player has zoomed.
        /// </summary>
        static void FillView(Placement place)
        {
            var view = Camera.MainView;
            float size = view.Height / UsualHeight;
            place.LocalPosition = new Vector3(view.Center, place.LocalPosition.Z);
            place.LocalScale = new Vector3(size, size, 1f);
        }
    }

    readonly List<Layer> m_layers = [];
    ExtraDefine.Weather? m_weather;

    /// <summary>The templates of all kinds of weather. Some kinds have none.</summary>
    public IEnumerable<string> Paths =>
        views.Battle.Setup.Tables.WeatherTable.table.Select(static row => PathOf((ExtraDefine.Weather)row.id));

    static string PathOf(ExtraDefine.Weather weather) => $"Weather/we_{(int)weather}/we_{(int)weather}.prefab";

    public void Update()
    {
        if (views.Battle.WeatherManager.Weather != m_weather) Change(views.Battle.WeatherManager.Weather);
        m_layers.RemoveAll(static layer => !layer.Update());
    }

    void Change(ExtraDefine.Weather? weather)
    {
        m_weather = weather;
        foreach (var layer in m_layers) layer.Stop();
        if (weather is not { } now || views.Store.Find(PathOf(now)) is not { } template) return;

        var shown = template.Copy(views.Field);
        shown.IsActive = true;
        SortLayer.SetDepth(shown, SortLayer.Type.Weather);
        m_layers.Add(new Layer(shown));
    }
}
