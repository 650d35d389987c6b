using System.Collections;
using kvo.engine.skeleton;
using kvo.engine.ui;

namespace kvo.engine.scenario;

/// <summary>The place of a scene and who stands there.</summary>
public sealed class ScenarioStage : Component
{
    const float PlaceSeconds = 0.5f;
    const float FadeSeconds = 0.4f;
    const float ShakeSeconds = 0.5f;
    const float ShakePixels = 14f;

    /// <summary>The places for each number of characters. The first row is for one.</summary>
    [Template] ScenarioRow[] m_rows = [];

    /// <summary>Holds everything that shakes.</summary>
    [Template] SceneObject m_world = null!;
    [Template] ImageView m_place = null!;

    /// <summary>The next place, which fades in over the present one.</summary>
    [Template] ImageView m_nextPlace = null!;

    /// <summary>Lies between the place and the characters.</summary>
    [Template] ImageView m_dim = null!;
    [Template] SceneObject m_people = null!;
    [Template] ScenarioActor m_actor = null!;

    /// <summary>Lies over the characters.</summary>
    [Template] ImageView m_curtain = null!;

    /// <summary>Copied for each sign.</summary>
    [Template] ScenarioMark m_mark = null!;

    readonly List<ScenarioActor> m_actors = [];
    Vector3 m_rest;
    float m_shaking;

    public IReadOnlyList<ScenarioActor> Actors => m_actors;

    /// <summary>
    /// Removes everything, so that no character stands in front of nothing before the next scene begins.
    /// </summary>
    public void Empty()
    {
        Clear();
        m_place.Color = m_dim.Color = m_curtain.Color = Color.Clear;
    }

    /// <summary>Changes to another place without any characters. Colours over the old one are removed.</summary>
    /// <param name="place">Null if the picture couldn't be loaded: then the place is dark.</param>
    public IEnumerator ShowPlace(ScenarioEngine engine, Sprite? place)
    {
        // Behind a closed curtain all changes at once, or the old scene would shine through while the curtain opens.
        bool isHidden = m_curtain.Color.A >= 1f;
        if (isHidden) m_actors.ForEach(static actor => actor.Object.Destroy());
        Clear();
        var light = place != null ? Color.White : Color.Black;
        m_nextPlace.Sprite = place;
        m_nextPlace.Object.IsActive = true;
        var (dim, curtain) = (m_dim.Color, m_curtain.Color);
        yield return Run(engine, PlaceSeconds, rate =>
        {
            m_nextPlace.Color = light.WithAlpha(isHidden ? 1f : rate);
            m_dim.Color = dim.WithAlpha(dim.A * (1f - rate));
            m_curtain.Color = curtain.WithAlpha(curtain.A * (1f - rate));
        });
        m_place.Sprite = place;
        m_place.Color = light;
        m_nextPlace.Object.IsActive = false;
    }

    /// <summary>Shows exactly these characters, from left to right.</summary>
    public IEnumerator ShowPeople(ScenarioEngine engine, IReadOnlyList<ScenarioPerson> people)
    {
        // Two enemies may look the same.
        var before = m_actors.ToList();
        for (int i = 0; i < people.Count; i++)
        {
            var actor = before.Find(actor => actor.Person == people[i]);
            if (actor != null) before.Remove(actor);
            else actor = Enter(engine, people[i]);
            var row = m_rows[people.Count - 1];
            actor?.StandAt(row, row.places[i]);
        }
        foreach (var actor in before) Remove(actor);
        yield return engine.Pause(ScenarioActor.MoveSeconds);
    }

    /// <summary>Lights the speaker. All others look calm and listen.</summary>
    public void Speak(string? name, string mood)
    {
        foreach (var actor in m_actors)
        {
            bool isSpeaking = actor.Person!.name == name;
            actor.Show(isSpeaking ? mood : "", isSpeaking, isLit: isSpeaking || name == null);
            if (isSpeaking && !actor.Person.isBehind) actor.Object.SiblingIndex = m_people.Children.Count;
        }
    }

    /// <summary>Fades colours in over the characters, or behind them; "clear" removes them.</summary>
    public IEnumerator Fade(ScenarioEngine engine, Color behind, Color over)
    {
        var (fromBehind, fromOver) = (m_dim.Color, m_curtain.Color);
        yield return Run(engine, FadeSeconds, rate =>
        {
            m_dim.Color = Mix(fromBehind, behind, rate);
            m_curtain.Color = Mix(fromOver, over, rate);
        });
    }

    public void Shake() => m_shaking = ShakeSeconds;

    /// <summary>Changes the mood of a character who says nothing.</summary>
    public void SetMood(string name, string mood) => Find(name)?.SetMood(mood);

    /// <summary>Shows a sign over an actor's head.</summary>
    public void Mark(string name, string text)
    {
        if (Find(name) is { } actor)
            m_mark.Object.Copy(m_mark.Object.Parent).Get<ScenarioMark>()!.Show(actor, text);
    }

    protected override void OnCreate() => m_rest = m_world.Place.LocalPosition;

    protected override void OnFrame()
    {
        if (m_shaking <= 0f) return;

        m_shaking = MathF.Max(0f, m_shaking - Clock.UnscaledFrameTime);
        float strength = ShakePixels * m_shaking / ShakeSeconds;
        m_world.Place.LocalPosition = m_rest
            + new Vector3(MathF.Sin(m_shaking * 71f) * strength, MathF.Sin(m_shaking * 53f) * strength * 0.6f, 0f);
    }

    ScenarioActor? Find(string name) => m_actors.Find(actor => actor.Person!.name == name);

    void Clear()
    {
        foreach (var actor in m_actors.ToList()) Remove(actor);
    }

    void Remove(ScenarioActor actor)
    {
        m_actors.Remove(actor);
        actor.Leave();
    }

    /// <summary>Adds a character; null if its figure couldn't be loaded.</summary>
    ScenarioActor? Enter(ScenarioEngine engine, ScenarioPerson person)
    {
        if (engine.Files.Get<SceneObject>(person.figure)?.Get<SkeletonView>()?.Data is not { } figure) return null;

        var made = m_actor.Object.Copy(m_people);
        made.IsActive = true;
        if (person.isBehind) made.SiblingIndex = 0;
        var actor = made.Get<ScenarioActor>()!;
        actor.Enter(person, figure);
        m_actors.Add(actor);
        return actor;
    }

    static IEnumerator Run(ScenarioEngine engine, float seconds, Action<float> show)
    {
        for (float passed = 0f; passed < seconds && !engine.IsHurrying; passed += Clock.UnscaledFrameTime)
        {
            show(passed / seconds);
            yield return null;
        }
        show(1f);
    }

    /// <summary>A colour that was invisible changes at once instead of being mixed.</summary>
    static Color Mix(Color from, Color to, float rate) =>
        from.A <= 0f ? to.WithAlpha(to.A * rate)
            : to.A <= 0f ? from.WithAlpha(from.A * (1f - rate)) : Color.Lerp(from, to, rate);
}
