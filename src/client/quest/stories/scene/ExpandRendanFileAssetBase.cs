using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>A file that a story needs. Its path in the story is turned into the path of the game's asset.</summary>
public sealed class ExpandRendanFileAssetBase : ScenarioFile
{
    const string LoadError = "LoadResource Error";

    /// <summary>
    /// Patterns for files: a text that the name contains, and the path of such files. {0} is the file's folder, {1}
    /// its name without the extension. The first pattern that fits is used.
    /// </summary>
    static readonly (string Key, string Format)[] ConvertPath =
    [
        ("pose", "Pose/{0}/{1}"), ("bgm", "Bgm/{1}/{1}"), ("se", "Se/{1}/{1}"), ("jingles", "Jingles/{1}/{1}"),
        ("ambience", "Ambience/{1}/{1}"), ("bg", "Bg/{1}/{1}"), ("sprite", "Sprite/{1}/{1}"),
        ("mask", "Sprite/{1}/{1}"), ("manpu", "Sprite/{1}/{1}"), ("evscenes", "scn_res/{1}/{1}"),
        ("particle", "rendan_particle/{1}/{1}"),
    ];

    /// <summary>Patterns by folder instead of name, for files that exist in several forms.</summary>
    static readonly (string Key, string Format)[] ConvertEnvPath =
        [("restricted", "Pose/{0}/{1}"), ("evscenes", "scn_res/{1}/{1}")];

    public ExpandRendanFileAssetBase(ScenarioNeed need) : base(need.Path, need.Type) =>
        LoadPath = ConvertKVOPath(need.Path, need.Type);

    /// <summary>The path of the game's asset.</summary>
    public string LoadPath { get; }

    public static bool CheckEnv(string fileName) => fileName.Contains("restricted") || fileName.Contains("nml");

    public static string ConvertKVOPath(string path, eScenarioFile type)
    {
        string[] parts = path.Split('/');
        string folder = parts.Length > 1 ? parts[^2] : "";
        string name = System.IO.Path.GetFileNameWithoutExtension(parts[^1]);
        string lowerName = parts[^1].ToLowerInvariant();
        string? format = CheckEnv(lowerName)
            ? FormatOf(ConvertEnvPath, folder.ToLowerInvariant()) : FormatOf(ConvertPath, lowerName);
        string? converted = format != null ? string.Format(null, format, folder, name)
            : type == eScenarioFile.Sound && parts.Length >= 4 && parts[2].ToLowerInvariant() == "voice"
                ? $"Voice/{string.Join('_', [.. parts[3..^1], name])}/{name}" : null;
        if (converted == null)
        {
            Log.Warning($"not convet path: {path}");
            return path;
        }
        Log.Info($"convert from 「{path}」 to 「{converted}」");
        return converted;
    }

    public override IEnumerator LoadAsync(Action onComplete, Action onFailed)
    {
        object? asset = null;
        yield return Type switch
        {
            eScenarioFile.Texture => Load<Sprite>(loaded => asset = loaded),
            eScenarioFile.Sound => Load<AudioClip>(loaded => asset = loaded),
            eScenarioFile.Text => Load<TextAsset>(loaded => asset = loaded),
            _ => Load<SceneObject>(loaded => asset = loaded),
        };
        LoadAsset(asset, onComplete, onFailed);
    }

    public override void Unload()
    {
        Asset = null;
        IsLoaded = false;
        // Others may show the same figure, so objects that were loaded from the bundle are kept while anything uses
        // them.
        AssetBundleLoadExecuter.UnloadAssetBundle(LoadPath, unloadAllLoadedObjects: false);
    }

    void LoadAsset(object? asset, Action onComplete, Action onFailed)
    {
        Asset = asset;
        IsLoaded = asset != null;
        if (IsLoaded) onComplete();
        else
        {
            SetLoadError(LoadError);
            onFailed();
        }
    }

    void SetLoadError(string errorMsg) => ErrorMessage = $"{errorMsg} : load from {LoadPath}";

    Routine? Load<T>(Action<T?> loaded) where T : class =>
        GeneralResourceLoader.Instance.LoadAssetAsync(LoadPath, loaded);

    static string? FormatOf((string Key, string Format)[] table, string name) =>
        Array.Find(table, entry => name.Contains(entry.Key)).Format;
}
