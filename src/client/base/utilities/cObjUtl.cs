namespace kvo.client;

public static class cObjUtl
{
    public static T FindOrAddComponent<T>(SceneObject obj0) where T : Component => obj0.GetOrAdd<T>();

    /// <summary>Shows or hides a component's object. The component may be null.</summary>
    public static void SetActiveExpand(Component? comp, bool isActive)
    {
        if (Life.IsAlive(comp)) comp.Object.IsActive = isActive;
    }
}

public static class cTextUtl
{
    /// <summary>Shows a number. The label may be null.</summary>
    public static void SetText(TextLabel? text, long number) => text?.Text = number.ToString();

    /// <summary>
    /// Returns a code as it was given out: without spaces around it, and without the wide letters that Japanese
    /// keyboards write. Their key for "-" writes a long vowel or a minus sign, depending on the system.
    /// </summary>
    public static string ReadCode(string typed) => string.Concat(typed.Trim().Select(static letter => letter switch
    {
        >= '\uFF01' and <= '\uFF5E' => (char)(letter - '\uFF01' + '!'),
        'ー' or '\u2212' => '-',
        _ => letter,
    }));

    /// <summary>Colours a number red, which means that the player doesn't have enough.</summary>
    public static string Lacking(string number) => $"<color=#B93A5C>{number}</color>";
}

public static class cTimelineUtl
{
    /// <summary>Sets the target of a timeline's track, which is found by its name.</summary>
    public static void Bind(TimelinePlayer playable, string trackName, SceneObject? value) =>
        playable.Bind(trackName, value);
}

/// <summary>Changes single coordinates of an object's place.</summary>
public static class cTransformUtl
{
    public static void SetPositionXY(Placement place, Vector2 pos) =>
        place.Position = new Vector3(pos, place.Position.Z);
    public static void SetPositionXY(Placement place, float x, float y) => SetPositionXY(place, new Vector2(x, y));
    public static void SetPositionX(Placement place, float x) => place.Position = place.Position with { X = x };
    public static void SetPositionY(Placement place, float y) => place.Position = place.Position with { Y = y };
    public static void SetPositionZ(Placement place, float z) => place.Position = place.Position with { Z = z };

    public static void SetLocalPositionXY(Placement place, Vector2 pos) =>
        place.LocalPosition = new Vector3(pos, place.LocalPosition.Z);
    public static void SetLocalPositionXY(Placement place, Vector3 pos) =>
        SetLocalPositionXY(place, new Vector2(pos.X, pos.Y));
    public static void SetLocalPositionX(Placement place, float x) =>
        place.LocalPosition = place.LocalPosition with { X = x };
    public static void SetLocalPositionY(Placement place, float y) =>
        place.LocalPosition = place.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(Placement place, float z) =>
        place.LocalPosition = place.LocalPosition with { Z = z };
    public static void AddLocalPositionZ(Placement place, float z) =>
        SetLocalPositionZ(place, place.LocalPosition.Z + z);

    public static void SetLocalScaleX(Placement place, float x) => place.LocalScale = place.LocalScale with { X = x };
    public static void SetLocalScaleZ(Placement place, float z) => place.LocalScale = place.LocalScale with { Z = z };

    /// <summary>Passes an event to every handler above the object, the nearest one first.</summary>
    public static void DoParentEventSystemHandler<T, TState>(SceneObject self, TState state, Action<T, TState> action)
        where T : class
    {
        for (var above = self.Parent; above != null; above = above.Parent)
            foreach (var handler in above.GetAll<T>()) action(handler, state);
    }
}
