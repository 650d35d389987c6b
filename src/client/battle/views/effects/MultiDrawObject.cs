namespace kvo.client.battle;

/// <summary>
/// A copy of a template with all that moves in it, handled together: it plays once, or for as long as somebody needs
/// it, and is used again.
/// </summary>
sealed class MultiDrawObject
{
    readonly List<SkeletonView> m_figures;
    readonly List<TimelinePlayer> m_timelines;
    readonly List<Particles> m_particles;

    /// <summary>All that has a colour, with its own transparency; null until somebody fades it.</summary>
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

    /// <summary>As its template has it.</summary>
    public Vector3 Scale { get; }

    public bool IsShown => Object.IsActive;

    /// <summary>Something in it begins again and again.</summary>
    public bool IsEndless { get; }

    /// <summary>All that it shows has come to an end. What is endless never does.</summary>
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

    /// <summary>How much of it is seen, from 0 to 1.</summary>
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

    /// <summary>From its beginning.</summary>
    /// <param name="isOnce">What would begin again and again ends after its first round.</param>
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

    /// <summary>A figure without that skin keeps its own.</summary>
    public void SetSkin(int skin)
    {
        foreach (var figure in m_figures) figure.Skeleton?.SetSkin($"Skin_{skin}");
    }

    /// <summary>Plays from its beginning when it wasn't seen before.</summary>
    public void Show(bool isShown)
    {
        if (isShown == IsShown) return;

        if (isShown) Play();
        else Object.IsActive = false;
    }
}
