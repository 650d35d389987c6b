using kvo.engine.input;
using kvo.engine.text;

namespace kvo.engine.driver;

public sealed partial class Driver
{
    const int ShownTexts = 20;

    /// <summary>The first visible object that the target means, in the order of the tree.</summary>
    public SceneObject? Find(string target) => FindAll(target).FirstOrDefault();

    public IEnumerable<SceneObject> FindAll(string target) =>
        host.Scenes.All.SelectMany(static scene => scene.Roots).SelectMany(Below)
            .Where(candidate => IsMeant(candidate, target));

    /// <summary>All texts on the screen, from back to front.</summary>
    public IEnumerable<string> Texts() =>
        host.Drawing.ListBackToFront().OfType<TextLabel>().Select(static label => label.Text)
            .Where(static text => text.Length > 0);

    /// <summary>The place where a finger would touch an object, in pixels of the screen.</summary>
    public static Vector2 PlaceOf(SceneObject target)
    {
        var place = target.Place;
        var world = place.HasRect ? place.ToWorld(place.Rect.Center) : new Vector2(place.Position.X, place.Position.Y);
        return Camera.Main?.ToScreen(world)
            ?? throw new DriverException("There is no camera, so nothing can be touched.");
    }

    /// <summary>Whether a finger would reach the target now.</summary>
    public bool CanTouch(string target) => FindObstacle(target, out _) == null;

    /// <summary>Waits until a finger would reach the target; returns the place, in pixels of the screen.</summary>
    public Vector2 WaitForTouch(string target)
    {
        string? obstacle = null;
        for (int left = (int)(Patience * Clock.FramesPerSecond); left >= 0; left--)
        {
            obstacle = FindObstacle(target, out var place);
            if (obstacle == null) return place;

            nextFrame();
        }
        throw new DriverException($"\"{target}\" can't be touched: {obstacle}. {Describe()}");
    }

    /// <summary>Says what keeps a finger from the target; null when nothing does.</summary>
    string? FindObstacle(string target, out Vector2 place)
    {
        place = default;
        string? obstacle = null;
        foreach (var candidate in FindAll(target))
        {
            place = PlaceOf(candidate);
            var hit = host.Pointers.HitAt(place);
            if (hit != null && (IsAbove(candidate, hit) || IsAbove(hit, candidate) || IsLabelOf(candidate, hit)))
                return null;

            obstacle = hit == null ? $"nothing at {place} takes touches" : $"{hit.Path} lies over it";
        }
        return obstacle ?? "it isn't on the screen";
    }

    static bool IsMeant(SceneObject candidate, string target)
    {
        if (candidate.Get<TextLabel>() is { Text.Length: > 0 } label && label.Text == target) return true;
        if (!target.Contains('/')) return candidate.Name == target;

        return candidate.Path.EndsWith(target, StringComparison.Ordinal)
            && (candidate.Path.Length == target.Length || target[0] == '/'
                || candidate.Path[^(target.Length + 1)] == '/');
    }

    static IEnumerable<SceneObject> Below(SceneObject from)
    {
        if (!from.IsEffective) yield break;

        yield return from;
        foreach (var child in from.Children)
            foreach (var found in Below(child)) yield return found;
    }

    /// <summary>
    /// A button's label lies beside its picture. It is enough if the tap reaches the button to which both belong.
    /// </summary>
    static bool IsLabelOf(SceneObject candidate, SceneObject hit) =>
        EventRoute.Find<IPointerClick>(hit) is { } button && IsAbove(button, candidate);

    static bool IsAbove(SceneObject above, SceneObject below)
    {
        for (SceneObject? at = below; at != null; at = at.Parent)
            if (at == above) return true;
        return false;
    }

    string Describe() => $"The screen says: {string.Join(" | ", Texts().Take(ShownTexts))}";
}
