/*
 * Loads character drawings through GeneralResourceLoader and keeps one inactive master for each
 * key of resource id, type and illustration. The async methods look in the cache first and start a
 * routine only on a miss; Load then builds the path, wraps the asset as a GeneralDrawObject and
 * caches it before the caller gets an active clone. The FromCache methods can't wait, so they need
 * a load or preload of the same key to have finished. The methods for SD figures, icons, cut-ins
 * and grasp icons only fix the type, and the SD ones also start a motion.
 */
using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// The drawings of units and enemies. Each is loaded once and kept as a hidden original below this object; every
/// caller gets a copy.
/// </summary>
public sealed class CharacterResourceLoader : SceneSingleton<CharacterResourceLoader>
{
    public enum Type { None = 0, Icon = 1, Cutin = 2, GraspIcon = 3, DrawObject = 4, Stand = 5 }

    /// <summary>
    /// Compared by value, so all three parts must match: icon 7 and cut-in 7 are separate entries,
    /// as are two illustrations of one icon.
    /// </summary>
    readonly record struct Key(int ResourceId, Type Type, CharacterType.DrawIllust Illust);

    /// <summary>
    /// Owns the masters. Callers must only get clones, because a change to a master would show in
    /// every later copy.
    /// </summary>
    readonly List<(Key Key, GeneralDrawObject Drawing)> m_cache = [];

    /// <summary>
    /// Loads a drawing. When it is loaded already, the callback comes at once and there is no routine.
    /// </summary>
    public Routine? LoadDataAsync(Type type, int resourceId, CharacterType.DrawIllust illust,
        Action<GeneralDrawObject?>? callback)
    {
        if (Find(new Key(resourceId, type, illust)) == null)
            return StartRoutine(LoadResourceAsync(resourceId, type, illust, callback));

        callback?.Invoke(LoadDataFromCache(type, resourceId, illust));
        return null;
    }

    /// <summary>
    /// Null means that the drawing is cached already and there is nothing to wait for.
    /// </summary>
    public Routine? PreLoadDataAsync(Type type, int resourceId, CharacterType.DrawIllust illust) =>
        Find(new Key(resourceId, type, illust)) == null
            ? StartRoutine(PreLoadResourceAsync(resourceId, type, illust)) : null;

    /// <summary>A copy of a drawing, or an empty object when the drawing hasn't been loaded.</summary>
    public GeneralDrawObject LoadDataFromCache(Type type, int resourceId, CharacterType.DrawIllust illust)
    {
        var drawing = Find(new Key(resourceId, type, illust))?.Clone();
        // Callers of this method never get null. A missing drawing is logged and replaced by a
        // bare object without a renderer, which becomes a plain GeneralDrawObject that accepts the
        // usual calls and shows nothing.
        if (drawing == null)
        {
            Log.Error($"not found {resourceId}");
            drawing = GeneralDrawObject.CreateGeneral(new SceneObject("MissingCharacterObject"));
        }
        // AddCache switched the master off, so its copy has to be switched on before it can be
        // seen.
        drawing.Object.IsActive = true;
        return drawing;
    }

    /// <summary>
    /// Unlike LoadDataFromCache, this passes null to the callback when the asset couldn't be
    /// loaded, so callbacks must check for it.
    /// </summary>
    public IEnumerator LoadResourceAsync(int resourceId, Type type, CharacterType.DrawIllust illust,
        Action<GeneralDrawObject?>? callback)
    {
        GeneralDrawObject? master = null;
        // An iterator can't return the master, so the lambda carries it out. Load has called it by
        // the time this routine goes on.
        yield return Load(new Key(resourceId, type, illust), stored => master = stored);
        var drawing = master?.Clone();
        drawing?.Object.IsActive = true;
        callback?.Invoke(drawing);
    }

    public IEnumerator PreLoadResourceAsync(int resourceId, Type type, CharacterType.DrawIllust illust) =>
        Load(new Key(resourceId, type, illust), null);

    /// <summary>Loads one of the small figures of the field, which begins with the given motion.</summary>
    public Routine? LoadSDAsync(int resourceId, CharacterType.DrawIllust illust, CharacterState.Type startAnim,
        Action<GeneralDrawObject?>? callback) =>
        LoadDataAsync(Type.DrawObject, resourceId, illust, drawing =>
        {
            // The motion starts before the callback runs, so the callback may replace it with
            // another one. A failed load has nothing to animate.
            if (drawing != null) PlaySDAnimation(drawing, startAnim);
            callback?.Invoke(drawing);
        });

    public GeneralDrawObject LoadSDFromCache(int resourceId, CharacterType.DrawIllust illust,
        CharacterState.Type startAnim)
    {
        var drawing = LoadDataFromCache(Type.DrawObject, resourceId, illust);
        PlaySDAnimation(drawing, startAnim);
        return drawing;
    }

    public Routine? PreLoadSDAsync(int resourceId, CharacterType.DrawIllust illust) =>
        PreLoadDataAsync(Type.DrawObject, resourceId, illust);

    public static void PlaySDAnimation(GeneralDrawObject drawing, CharacterState.Type startAnim)
    {
        // The test relies on the numeric order of CharacterState.Type. A state outside Appear to
        // Victory leaves the animation as it is.
        if (startAnim is >= CharacterState.Type.Appear and <= CharacterState.Type.Victory)
            drawing.ChangeAnimation(CharacterState.GetData(startAnim).animName, loop: true, instant: true);
    }

    public Routine? LoadIconAsync(int resourceId, CharacterType.DrawIllust illust,
        Action<GeneralDrawObject?>? callback) => LoadDataAsync(Type.Icon, resourceId, illust, callback);
    public GeneralDrawObject LoadIconFromCache(int resourceId, CharacterType.DrawIllust illust) =>
        LoadDataFromCache(Type.Icon, resourceId, illust);
    public Routine? PreLoadIconAsync(int resourceId, CharacterType.DrawIllust illust) =>
        PreLoadDataAsync(Type.Icon, resourceId, illust);

    public Routine? LoadCutinAsync(int resourceId, CharacterType.DrawIllust illust,
        Action<GeneralDrawObject?>? callback) => LoadDataAsync(Type.Cutin, resourceId, illust, callback);
    public GeneralDrawObject LoadCutinFromCache(int resourceId, CharacterType.DrawIllust illust) =>
        LoadDataFromCache(Type.Cutin, resourceId, illust);
    public Routine? PreLoadCutinAsync(int resourceId, CharacterType.DrawIllust illust) =>
        PreLoadDataAsync(Type.Cutin, resourceId, illust);

    /// <summary>Loads the picture that follows the finger while the player places a unit.</summary>
    public Routine? LoadGraspIconAsync(int resourceId, CharacterType.DrawIllust illust,
        Action<GeneralDrawObject?>? callback) => LoadDataAsync(Type.GraspIcon, resourceId, illust, callback);
    public GeneralDrawObject LoadGraspIconFromCache(int resourceId, CharacterType.DrawIllust illust) =>
        LoadDataFromCache(Type.GraspIcon, resourceId, illust);
    public Routine? PreLoadGraspIconAsync(int resourceId, CharacterType.DrawIllust illust) =>
        PreLoadDataAsync(Type.GraspIcon, resourceId, illust);

    /// <summary>
    /// Copies that were handed out aren't in the list and stay. After this, each drawing must be
    /// loaded again before a FromCache method can find it.
    /// </summary>
    public void Clear()
    {
        foreach (var (_, drawing) in m_cache) drawing.Object.Destroy();
        m_cache.Clear();
    }

    /// <summary>
    /// On a miss, List.Find gives a default tuple, whose Drawing is null; that is how callers
    /// recognise a drawing that isn't loaded.
    /// </summary>
    GeneralDrawObject? Find(Key key) => m_cache.Find(entry => entry.Key == key).Drawing;

    IEnumerator Load(Key key, Action<GeneralDrawObject?>? stored)
    {
        var path = PathOf(key);
        // SD figures are whole templates with their own renderer, the other types single sprites.
        // Both end in Store, so caching and the callback are the same for them.
        yield return key.Type == Type.DrawObject
            ? GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path,
                template => Store(template == null ? null : GeneralDrawObject.CreateGeneral(template)))
            : GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path,
                sprite => Store(sprite == null ? null : GeneralDrawObject.CreateGeneral(sprite)));

        void Store(GeneralDrawObject? loaded)
        {
            // A failed load isn't cached, so a later request for the key tries again. The callback
            // still comes, with null, and after a success it finds the master already cached.
            if (loaded != null) AddCache(key, loaded);
            stored?.Invoke(loaded);
        }
    }

    void AddCache(Key key, GeneralDrawObject loaded)
    {
        // Below this object the master belongs to the loader, and switched off it isn't drawn.
        loaded.Object.SetParent(Object);
        loaded.Object.IsActive = false;
        m_cache.Add((key, loaded));
    }

    static string PathOf(Key key) => key.Type switch
    {
        Type.Icon => cCharacterResourcePath.GetIconPath(key.ResourceId, (int)key.Illust, ""),
        Type.Cutin => cCharacterResourcePath.GetCutinPath(key.ResourceId, (int)key.Illust),
        Type.GraspIcon => cCharacterResourcePath.GetGraspPath(key.ResourceId, (int)key.Illust),
        Type.DrawObject => cCharacterResourcePath.GetSDPrefabPath(key.ResourceId, (int)key.Illust),
        _ => "",
    };
}
