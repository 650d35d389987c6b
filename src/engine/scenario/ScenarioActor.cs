using kvo.engine.skeleton;
using kvo.engine.ui;

namespace kvo.engine.scenario;

/// <summary>A character on the stage. All its changes are smooth.</summary>
public sealed class ScenarioActor : Component
{
    /// <summary>How many seconds characters take to appear, to leave, and to change places.</summary>
    public const float MoveSeconds = 0.35f;
    const float FadeSeconds = 0.27f;

    /// <summary>
    /// How fast places, sizes and colours change: this part of the remaining distance in each second.
    /// </summary>
    const float Haste = 11f;

    const float EntryPixels = 36f;
    const float SpeakersSize = 1.03f;
    const float HopSeconds = 0.3f;

    /// <summary>The colour of characters who aren't speaking.</summary>
    static readonly Color Listening = Color.Parse("#D9DBF2");

    [Template] SkeletonView m_figure = null!;

    /// <summary>The motions of moods. The first one is the calm face.</summary>
    [Template] ScenarioMood[] m_moods = [];

    ScenarioMood? m_mood;
    bool m_hasPlace;
    bool m_isSpeaking;
    float m_alpha;
    float m_hop;
    Color m_light = Color.White;
    Color m_wantedLight = Color.White;
    Vector3 m_place;
    Vector3 m_wantedPlace;

    // Characters on the left half look to the right, so their picture is mirrored, turning like paper.
    Vector2 m_scale;
    Vector2 m_wantedScale;

    public ScenarioPerson? Person { get; private set; }

    internal bool IsLeaving { get; private set; }

    internal void Enter(ScenarioPerson person, SkeletonData figure)
    {
        Person = person;
        m_figure.Data = figure;
        Show("", isSpeaking: false, isLit: true);
        m_figure.Color = Color.Clear;
    }

    internal void StandAt(ScenarioRow row, float x)
    {
        float scale = Person!.isBehind ? 1f : row.scale;
        float ground = Person.isBehind ? row.groundBehind : row.ground;
        m_wantedPlace = new Vector3(x - Canvas.Width * 0.5f, Canvas.Height * 0.5f - ground, 0f);
        m_wantedScale = new Vector2(x < Canvas.Width * 0.5f ? -scale : scale, scale);
        if (m_hasPlace) return;

        m_hasPlace = true;
        m_scale = m_wantedScale;
        m_place = m_wantedPlace + new Vector3(x < Canvas.Width * 0.5f ? -EntryPixels : EntryPixels, 0f, 0f);
        Put();
    }

    /// <param name="mood">The mood's name; empty for the calm face.</param>
    internal void Show(string mood, bool isSpeaking, bool isLit)
    {
        m_wantedLight = isLit ? Color.White : Listening;
        m_isSpeaking = isSpeaking;
        if (isSpeaking || m_mood is not { lasts: true }) SetMood(mood);
    }

    internal void SetMood(string mood)
    {
        var wanted = Array.Find(m_moods, known => known.name == mood) ?? m_moods[0];
        if (wanted == m_mood) return;

        m_mood = wanted;
        m_figure.SetMotion(wanted.motion, isLoop: true);
        if (wanted.hop != 0f) m_hop = HopSeconds;
    }

    internal void Leave() => IsLeaving = true;

    protected override void OnFrame()
    {
        float seconds = Clock.UnscaledFrameTime;
        float rate = 1f - MathF.Exp(-Haste * seconds);
        m_alpha = Math.Clamp(m_alpha + (IsLeaving ? -seconds : seconds) / FadeSeconds, 0f, 1f);
        if (IsLeaving && m_alpha <= 0f)
        {
            Object.Destroy();
            return;
        }
        m_light = Color.Lerp(m_light, m_wantedLight, rate);
        m_place = Vector3.Lerp(m_place, m_wantedPlace, rate);
        m_scale = Vector2.Lerp(m_scale, m_wantedScale * (m_isSpeaking ? SpeakersSize : 1f), rate);
        m_hop = MathF.Max(0f, m_hop - seconds);
        m_figure.Color = m_light.WithAlpha(m_alpha);
        Put();
    }

    void Put()
    {
        float hop = MathF.Sin(m_hop / HopSeconds * MathF.PI) * (m_mood?.hop ?? 0f);
        Place.LocalPosition = m_place + new Vector3(0f, hop, 0f);
        Place.LocalScale = new Vector3(m_scale, 1f);
    }
}

/// <summary>How an actor looks in a mood.</summary>
public sealed class ScenarioMood
{
    public string name = "";
    public string motion = "";

    /// <summary>How high the figure jumps when the mood begins; negative to sink.</summary>
    public float hop;

    /// <summary>Whether the mood stays while others speak, like sleep.</summary>
    public bool lasts;
}
