namespace kvo.client.ui;

public partial class GeneralDrawObject
{
    /// <summary>
    /// Shows only the shape, in one colour, for enemies that the player hasn't met yet. It can still be faded.
    /// </summary>
    public void CreateSilhouette(Color color)
    {
        var shape = new Material(Look.Shape) { ShapeColor = color };
        foreach (var drawn in Object.GetAllBelow<DrawComponent>()) drawn.Material = shape;
    }
}
