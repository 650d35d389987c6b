namespace kvo.database;

/// <summary>One material of a recipe.</summary>
public sealed class RecipeBase
{
    public string recipe = ""; // its resource id
    public int count;
}
