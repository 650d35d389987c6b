namespace kvo.client.battle;

/// <summary>
/// A copy of a template with everything that moves in it. It plays once, or for as long as it is needed, and is used
/// again afterwards.
/// </summary>
sealed class MultiDrawObject
{
    readonly List<SkeletonView> m_figures;
    readonly List<TimelinePlayer> m_timelines;
    readonly List<Particles> m_particles;
    int? m_skin;

    /// <summary>
    /// All coloured parts with their own transparency; null until the copy is faded for the first time.
    /// </summary>
    List<(IColored Part, float Alpha)>? m_parts;

    public MultiDrawObject(SceneObject template, SceneObject parent)
    {
        Object = template.Copy(parent);
        Object.IsActive = false;
        m_figures = Object.GetAllBelow<SkeletonView>();
        m_timelines = Object.GetAllBelow<TimelinePlayer>();
        m_particles = Object.GetAllBelow<Particles>();
        Scale = Object.Place.LocalScale;
        IsEndless = m_figures.Exists(static figure => figure.IsLoopByDefault)
            || m_timelines.Exists(static timeline => timeline.End != TimelineEnd.Stop)
            || m_particles.Exists(static particles => particles.IsLoop);
    }

    public SceneObject Object { get; }
    public Placement Place => Object.Place;

    /// <summary>The scale that the template has.</summary>
    public Vector3 Scale { get; }

    public bool IsShown => Object.IsActive;

    /// <summary>Whether something in it repeats without end.</summary>
    public bool IsEndless { get; }

    /// <summary>Whether everything that it shows has come to an end. Something endless never does.</summary>
    public bool IsOver
    {
        get
        {
            foreach (var figure in m_figures)
                if (figure.Current is { IsComplete: false }) return false;
            foreach (var timeline in m_timelines)
                if (timeline.IsPlaying) return false;
            foreach (var particles in m_particles)
                if (particles.IsBusy) return false;
            return true;
        }
    }

    /// <summary>Whether its figures stand still.</summary>
    public bool IsPaused
    {
        set
        {
            foreach (var figure in m_figures) figure.StateSpeed = value ? 0f : 1f;
        }
    }

    /// <summary>How opaque it is, from 0 to 1.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (value == field) return;

            field = value;
            m_parts ??= [.. Object.GetAllBelow<IColored>().Select(static part => (part, part.Color.A))];
            foreach (var (part, own) in m_parts) part.Color = part.Color.WithAlpha(own * value);
        }
    } = 1f;

    /// <summary>Plays it from the beginning.</summary>
    /// <param name="isOnce">Ends a repeating part after its first round.</param>
    public void Play(bool isOnce = false)
    {
        Object.IsActive = false;
        foreach (var timeline in m_timelines) timeline.Stop();
        Object.IsActive = true;
        foreach (var figure in m_figures)
        {
            figure.Current?.IsLoop = figure.IsLoopByDefault && !isOnce;
            figure.Restart();
        }
        foreach (var particles in m_particles) particles.Restart();
    }

    /// <summary>Changes the skin of its figures. A figure without that skin keeps its own.</summary>
    public void SetSkin(int skin)
    {
        if (skin == m_skin) return;

        m_skin = skin;
        foreach (var figure in m_figures) figure.Skeleton?.SetSkin($"Skin_{skin}");
    }

    /// <summary>Shows or hides it. When it was hidden before, it plays from the beginning.</summary>
    public void Show(bool isShown)
    {
        if (isShown == IsShown) return;

        if (isShown) Play();
        else Object.IsActive = false;
    }
}
