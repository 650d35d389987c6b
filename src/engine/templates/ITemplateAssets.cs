namespace kvo.engine.templates;

/// <summary>Finds templates and assets that a template refers to.</summary>
public interface ITemplateAssets
{
    /// <summary>Finds another template, to be used as a part.</summary>
    SceneObject? FindTemplate(string path);

    /// <summary>Finds content of a class by its path: a sprite, a sound, a table.</summary>
    object? FindAsset(Type type, string path);
}
