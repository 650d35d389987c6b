namespace kvo.database;

/// <summary>What raises a skill or an ability from one level to the next.</summary>
public sealed class RecipeSet
{
    public int level;
    public RecipeBase[] recipe = [];
}
