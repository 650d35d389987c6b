namespace kvo.engine.animators;

/// <summary>
/// Plays motions that follow each other by switches and triggers, in layers. <see cref="Play"/> and enabling the
/// component change the state at once; triggers take effect when the animator advances.
/// </summary>
public sealed class Animator : Component, IAnimated
{
    sealed class Layer
    {
        public AnimatorState? State;
        public float Progress;
    }

    [Template] List<AnimatorState> m_states = [];
    [Template] List<AnimatorLink> m_links = [];
    [Template] AnimationClock m_clock;
    [Template] float m_speed = 1f;

    readonly HashSet<string> m_switches = [];
    readonly List<string> m_triggers = [];
    readonly List<Layer> m_layers = [];

    AnimationClock IAnimated.Clock => m_clock;
    AnimationRank IAnimated.Rank => AnimationRank.Animator;

    /// <summary>Sets a trigger. Of several that lead to different states, the last one counts.</summary>
    public void SetTrigger(string name)
    {
        m_triggers.Remove(name);
        m_triggers.Add(name);
    }

    public void SetSwitch(string name, bool isOn)
    {
        if (isOn) m_switches.Add(name);
        else m_switches.Remove(name);
    }

    public bool GetSwitch(string name) => m_switches.Contains(name);

    public string StateName(int layer = 0) => At(layer)?.State?.Name ?? "";

    /// <summary>
    /// How many times the present motion has played. It is 1 at the first end, and rises further while the motion
    /// repeats.
    /// </summary>
    public float Progress(int layer = 0) => At(layer)?.Progress ?? 0f;

    public int StateHash(int layer = 0) => HashOf(StateName(layer));

    /// <summary>Turns a name into a number, the same one at every start and on every machine.</summary>
    public static int HashOf(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Makes a state current at once, from its beginning.</summary>
    public void Play(string name)
    {
        if (m_states.Find(state => state.Name == name) is { } state) Enter(Layered(state.Layer), state);
        else Log.Warning($"{Object.Path} has no state \"{name}\" to play.");
    }

    /// <summary>Applies everything that was set since the last frame, and advances by some time.</summary>
    public void Advance(float seconds)
    {
        foreach (var layer in m_layers) Follow(layer);
        m_triggers.Clear();
        // A method called on the way may add a layer.
        for (int i = 0; i < m_layers.Count; i++) Advance(m_layers[i], seconds * m_speed);
    }

    protected override void OnEnable()
    {
        foreach (var state in m_states)
            if (Layered(state.Layer) is { State: null } layer) Enter(layer, state);
    }

    protected override void OnDisable()
    {
        foreach (var layer in m_layers)
        {
            layer.State?.Runner.Stop();
            layer.State = null;
        }
    }

    Layer? At(int layer) => layer < m_layers.Count ? m_layers[layer] : null;

    Layer Layered(int index)
    {
        while (m_layers.Count <= index) m_layers.Add(new Layer());
        return m_layers[index];
    }

    static void Enter(Layer layer, AnimatorState state)
    {
        layer.State?.Runner.Stop();
        layer.State = state;
        layer.Progress = 0f;
        state.Runner.Time = 0f;
        state.Runner.Start();
        state.Runner.Pose();
    }

    // Hot: every animator, every frame.
    void Follow(Layer layer)
    {
        for (int i = m_triggers.Count - 1; i >= 0; i--)
            if (Follow(layer, m_triggers[i])) return;
        Follow(layer, trigger: null);
    }

    bool Follow(Layer layer, string? trigger)
    {
        if (layer.State == null) return false;

        int index = m_layers.IndexOf(layer);
        foreach (var link in m_links)
        {
            if (link.From.Length > 0 && link.From != layer.State.Name
                || link.To == layer.State.Name && link.Condition != AnimatorLink.Kind.Trigger || !Holds(link, trigger))
                continue;
            if (FindState(link.To, index) is not { } next) continue;

            Enter(layer, next);
            return true;
        }
        return false;
    }

    AnimatorState? FindState(string name, int layer)
    {
        foreach (var state in m_states)
            if (state.Name == name && state.Layer == layer) return state;
        return null;
    }

    bool Holds(AnimatorLink link, string? trigger) => link.Condition switch
    {
        AnimatorLink.Kind.Trigger => link.Name == trigger,
        AnimatorLink.Kind.IsOn => GetSwitch(link.Name),
        _ => !GetSwitch(link.Name),
    };

    void Advance(Layer layer, float seconds)
    {
        if (layer.State is not { } state) return;

        float length = state.Length;
        float to = state.Runner.Time + seconds * state.Speed;
        layer.Progress = length > 0f ? layer.Progress + seconds * state.Speed / length : 1f;
        while (state.IsLoop && length > 0f && to >= length)
        {
            if (!state.Runner.Advance(length, isEnd: true, this)) return;

            to -= length;
            state.Runner.Time = 0f;
        }
        bool isEnd = to >= length;
        bool wasEnded = state.Runner.Time > length;
        if (wasEnded
            || !state.Runner.Advance(isEnd ? MathF.BitIncrement(MathF.Max(to, length)) : to, isEnd, this))
            return;

        if (isEnd && state.Next.Length > 0) Play(state.Next);
    }
}
