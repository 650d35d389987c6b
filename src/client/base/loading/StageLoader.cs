using System.Collections;

namespace kvo.client;

/// <summary>Loads a stage with its ground and its roads, for battles and for quest pages that show it.</summary>
public static class StageLoader
{
    /// <param name="loaded">Called with null when a file is missing; the log names it.</param>
    public static IEnumerator Load(int mapId, Action<StageFiles?> loaded)
    {
        var files = new Dictionary<string, DataAsset?>();
        string first = StageFiles.GetPath(mapId);
        yield return Get(first);
        if (files[first] is oMapStageData stage)
        {
            // What is loaded already is available at once and gives no routine to wait for.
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
