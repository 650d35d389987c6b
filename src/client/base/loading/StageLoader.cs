using System.Collections;

namespace kvo.client;

/// <summary>Loads a stage with its ground and its roads: a battle plays on it, quest pages show it.</summary>
public static class StageLoader
{
    /// <param name="loaded">Gets null when a file is missing. The log says which.</param>
    public static IEnumerator Load(int mapId, Action<StageFiles?> loaded)
    {
        var files = new Dictionary<string, DataAsset?>();
        string first = StageFiles.GetPath(mapId);
        yield return Get(first);
        if (files[first] is oMapStageData stage)
        {
            // What is in stock already is there at once, and needs no waiting.
            var loads = StageFiles.GetPaths(mapId, stage).Select(Get).OfType<Routine>().ToList();
            foreach (var load in loads) yield return load;
        }

        StageFiles? found = null;
        try { found = StageFiles.Load(mapId, files.GetValueOrDefault); }
        catch (StageException fault) { Log.Error(fault.Message); }
        loaded(found);

        Routine? Get(string path) =>
            GeneralResourceLoader.Instance.LoadAssetAsync<DataAsset>(path, file => files[path] = file);
    }
}
