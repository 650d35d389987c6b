namespace kvo.client.battle;

/// <summary>Snow, wind and the like over the field. It comes and goes slowly.</summary>
sealed class WeatherView(BattleViews views)
{
    /// <summary>Seconds in which its pictures come or go.</summary>
    const float FadeSeconds = 1f;

    /// <summary>Of what the camera sees as long as the player hasn't zoomed, in field units.</summary>
    const float UsualHeight = 7.2f;

    sealed class Layer(SceneObject shown)
    {
        /// <summary>With their own transparency.</summary>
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

        /// <summary>False when the last of it is gone.</summary>
        public bool Update()
        {
            m_alpha = Math.Clamp(m_alpha + (IsEnding ? -1f : 1f) * Clock.FrameTime / FadeSeconds, 0f, 1f);
            foreach (var (sprite, alpha) in m_sprites) sprite.Color = sprite.Color.WithAlpha(alpha * m_alpha);
            FillView(shown.Place);
            if (!IsEnding || m_alpha > 0f || m_particles.Exists(static particles => particles.IsBusy)) return true;

            shown.Destroy();
            return false;
        }

        /// <summary>It is everywhere, however large the map is and however much of it the player sees.</summary>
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

    /// <summary>Each weather has its own picture, some have none.</summary>
    public static IEnumerable<string> Paths => Enum.GetValues<ExtraDefine.Weather>().Select(PathOf);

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
