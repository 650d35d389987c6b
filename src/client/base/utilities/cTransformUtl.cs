/*
 * Changes some coordinates of a place or scale by reading the whole vector, replacing the wanted
 * parts and writing it back, so the others keep their values. The Position methods and the
 * LocalPosition methods work on separate properties of the same place. The last method is
 * different: it walks up an object's parents to reach their handlers.
 */
namespace kvo.client;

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
    /// <summary>
    /// The Z of the given vector is ignored; the place keeps its own.
    /// </summary>
    public static void SetLocalPositionXY(Placement place, Vector3 pos) =>
        SetLocalPositionXY(place, new Vector2(pos.X, pos.Y));
    public static void SetLocalPositionX(Placement place, float x) =>
        place.LocalPosition = place.LocalPosition with { X = x };
    public static void SetLocalPositionY(Placement place, float y) =>
        place.LocalPosition = place.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(Placement place, float z) =>
        place.LocalPosition = place.LocalPosition with { Z = z };
    /// <summary>
    /// Relative, unlike the setters: a local Z of 2 and an argument of -0.5 give 1.5.
    /// </summary>
    public static void AddLocalPositionZ(Placement place, float z) =>
        SetLocalPositionZ(place, place.LocalPosition.Z + z);

    public static void SetLocalScaleX(Placement place, float x) => place.LocalScale = place.LocalScale with { X = x };
    public static void SetLocalScaleZ(Placement place, float z) => place.LocalScale = place.LocalScale with { Z = z };

    /// <summary>Passes an event to every handler above the object, the nearest one first.</summary>
    public static void DoParentEventSystemHandler<T, TState>(SceneObject self, TState state, Action<T, TState> action)
        where T : class
    {
        // Starts at the parent, so handlers on the object itself aren't called. A handler can't
        // end the walk by a result.
        for (var above = self.Parent; above != null; above = above.Parent)
            foreach (var handler in above.GetAll<T>()) action(handler, state);
    }
}
