namespace kvo.client.ui;

/// <summary>
/// Sets up every canvas the same way: one reference size, one camera, one child that holds the content.
/// Long flows run on it, because it outlives scenes.
/// </summary>
public sealed class CanvasManager : SceneSingleton<CanvasManager>
{
    public static readonly Vector2 CanvasSize = new(1280f, 720f);
    public const string CanvasContentName = "CanvasManagerContent";

    /// <summary>Sets up the canvas on the child of that name, which is made when there is none.</summary>
    public static Canvas SetupCanvas(SceneObject? canvasParent, string canvasName, int orderInLayer) =>
        SetupCanvas(canvasParent?.Find(canvasName) ?? new SceneObject(canvasName, canvasParent), orderInLayer);

    public static Canvas SetupCanvas(SceneObject? canvasObj, int orderInLayer)
    {
        canvasObj ??= new SceneObject("UnknownCanvas");
        var canvas = canvasObj.GetOrAdd<Canvas>();
        canvas.HasOwnOrder = true;
        canvas.Order = orderInLayer;
        canvas.Distance = SortLayer.GetDepth(SortLayer.Type.CanvasUI);
        if (canvasObj.Find(CanvasContentName) != null) return canvas;

        var children = canvasObj.Children.ToArray();
        var content = new SceneObject(CanvasContentName, canvasObj);
        content.Place.Stretch();
        foreach (var child in children) child.SetParent(content);
        return canvas;
    }

    /// <summary>Moves a header to the real top edge of a screen that is taller than 16:9.</summary>
    public static void AdjustTopUi(SceneObject target) => Shift(target, ExtraHeight());

    public static void AdjustBottomUi(SceneObject target) => Shift(target, -ExtraHeight());

    static void Shift(SceneObject target, float by) => target.Place.LocalPosition += new Vector3(0f, by, 0f);

    static float ExtraHeight()
    {
        var screen = Screen.Size;
        return MathF.Max(0f, (screen.Y - screen.X * CanvasSize.Y / CanvasSize.X) / (2f * screen.X / CanvasSize.X));
    }
}
