namespace kvo.database;

/// <summary>The materials that raise a skill or an ability from one level to the next.</summary>
public sealed class RecipeSet
{
    public int level;
    public RecipeBase[] recipe = [];
}
