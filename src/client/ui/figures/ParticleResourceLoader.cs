/*
 * Turns rows of the effect table into objects on the field. Loading takes one of two ways: rows
 * with the OwnEffect number fill a cache here with templates from a character's folder, and other
 * rows go to the general factory. Generate looks up the row, lets CreateGameObject clone the
 * loaded source, plays the sound, and then works out position, size and parent. Effects without an
 * attachment hang below a canvas that is made on demand and is also the list for pausing and
 * resuming.
 */
using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// The battle's effects by the rows of their table: loaded ahead, then put on the field with their sound, size and
/// bone.
/// </summary>
public sealed class ParticleResourceLoader : SceneSingleton<ParticleResourceLoader>
{
    /// <summary>The number that stands for an effect in the unit's own folder.</summary>
    const int OwnEffect = 999999;

    /// <summary>
    /// Keyed by character resource index. The values are inactive masters that hang below this
    /// object and are only cloned, never shown themselves.
    /// </summary>
    readonly Dictionary<int, GeneralDrawObject> m_uniqueEffectCache = [];
    SceneObject? m_effectCanvas;

    static cEffectDataTable? Table => DataBaseManager.Instance.LoadFromCache<cEffectDataTable>("effect_data.asset");

    /// <summary>
    /// Logs a row that can't be found, unlike the lookups by name and by effect id, which return
    /// null silently. Callers must handle null in each case.
    /// </summary>
    public static cEffectData? GetLoadData(int effectIndex)
    {
        var row = Table?.GetData(effectIndex);
        if (row == null) Log.Error($"not found effectdata:{effectIndex}");
        return row;
    }

    public static cEffectData? GetLoadData(string effectName) => Table?.GetData(effectName);
    public static cEffectData? GetLoadDataFromEffectId(int effectId) => Table?.GetDataFromEffectId(effectId);
    public static int[] GetAllDataIdArray() => Table?.GetIdArray() ?? [];

    public Routine? PreLoad(int effectIndex, int characterResourceIndex, int skinId) =>
        PreLoad(GetLoadData(effectIndex), characterResourceIndex, skinId);
    public Routine? PreLoad(string effectName, int characterResourceIndex, int skinId) =>
        PreLoad(GetLoadData(effectName), characterResourceIndex, skinId);

    /// <summary>Loads the effects that every battle may need.</summary>
    public IEnumerator PreLoadCommon()
    {
        // Yields each load before it starts the next. The row is looked up a second time by its
        // name, and both indices are 0 because common effects belong to no character.
        foreach (int id in GetAllDataIdArray())
            if (GetLoadData(id) is { preload: true } row) yield return PreLoad(row.effect, 0, 0);
    }

    /// <summary>Makes an effect. In place of one that wasn't loaded there is an empty object.</summary>
    public GeneralDrawObject CreateGameObject(cEffectData particleData, int characterResourceIndex)
    {
        // An own effect is found only if PreLoad ran for the same character index; other effects
        // are asked from the factory by effectId.
        var source = particleData.effectId == OwnEffect
            ? m_uniqueEffectCache.GetValueOrDefault(characterResourceIndex)
            : GeneralGameObjectFactory.Instance.GetDrawObject(eGeneralGameObjectType.EffectObject,
                particleData.effectId);
        if (source == null) Log.Error($"not found effectId:{particleData.effectId}");
        // A missing source still gives a usable object, so callers can place it without a null
        // check. The two casts below make timelines and skeletons remove themselves at their end.
        var made = source?.Clone() ?? GeneralDrawObject.CreateGeneral(new SceneObject("MissingEffectObject"));
        (made as TimelineDrawObject)?.AddMode(TimelineDrawObject.Mode.AutoDestroy);
        (made as SkeletonDrawObject)?.DestroyAtEnd();
        // A clone of a cached master would otherwise stay inactive, as AddCache switches the
        // masters off.
        made.Object.IsActive = true;
        return made;
    }

    public GeneralDrawObject? Generate(int effectIndex, Vector3 appearPos) =>
        Generate(GetLoadData(effectIndex), null, appearPos);
    public GeneralDrawObject? Generate(int effectIndex, IFigureOwner? attachTarget, Vector3 appearPos = default) =>
        Generate(GetLoadData(effectIndex), attachTarget, appearPos);
    public GeneralDrawObject? Generate(string effectName, Vector3 appearPos) =>
        Generate(GetLoadData(effectName), null, appearPos);
    public GeneralDrawObject? Generate(string effectName, IFigureOwner? attachTarget, Vector3 appearPos = default) =>
        Generate(GetLoadData(effectName), attachTarget, appearPos);

    /// <summary>The object below which effects hang that stand by themselves.</summary>
    public SceneObject GetEffectCanvas() =>
        Life.IsAlive(m_effectCanvas)
            ? m_effectCanvas : m_effectCanvas = Global.CreateLocalCanvas("Effect", SortLayer.Type.Effect);

    public void PauseAnimAllPerformer() => ForAllPerformers(static effect => effect.PauseAnim());
    public void ResumeAnimAllPerformer() => ForAllPerformers(static effect => effect.ResumeAnim());

    public void Clear()
    {
        // Ends the effects on the canvas as well as the cached masters. The canvas comes back with
        // the next GetEffectCanvas, but own effects must be preloaded again.
        m_effectCanvas?.Destroy();
        m_effectCanvas = null;
        // Runs over a copy of the list, since destroying a child may change the collection during
        // the loop.
        foreach (var child in Object.Children.ToArray()) child.Destroy();
        m_uniqueEffectCache.Clear();
    }

    /// <summary>
    /// Reaches only direct children of the effect canvas that carry a drawing object. Effects that
    /// Generate handed to a target aren't put there, so pausing them is not done here.
    /// </summary>
    void ForAllPerformers(Action<GeneralDrawObject> action)
    {
        foreach (var child in GetEffectCanvas().Children)
            if (child.Get<GeneralDrawObject>() is { } effect) action(effect);
    }

    Routine? PreLoad(cEffectData? row, int characterResourceIndex, int skinId)
    {
        if (row == null) return null;
        if (row.effectId != OwnEffect) return GeneralGameObjectFactory.Instance.PreLoad(row);

        return GeneralResourceLoader.Instance.LoadAssetAll<SceneObject>(
            cCharacterResourcePath.GetParticleFolderPath(characterResourceIndex, skinId),
            template => AddCache(characterResourceIndex, template));
    }

    void AddCache(int characterResourceIndex, SceneObject? template)
    {
        if (template == null) return;

        var master = GeneralDrawObject.CreateGeneral(template);
        master.Object.IsActive = false;
        master.Object.SetParent(Object);
        // The key leaves out the skin, so a later template for the same character replaces the
        // entry, whichever skin it came from.
        m_uniqueEffectCache[characterResourceIndex] = master;
    }

    GeneralDrawObject? Generate(cEffectData? particleData, IFigureOwner? attachTarget, Vector3 appearPos)
    {
        if (particleData == null) return null;

        var effect = CreateGameObject(particleData, 0);
        if (particleData.se > 0) SoundManager.Instance.PlaySe(particleData.se);
        if (attachTarget != null)
        {
            // The bone position is relative to the owner. An attached effect needs no more, but a
            // free one also needs the owner's place on the field: with appearPos (0, 0), bone (0,
            // 2) and BattlePosition (3, 1) it lands at (0, 2) attached and at (3, 3) free.
            appearPos += SkeletonBoneSearcher.GetBonePosition(attachTarget, (eBoneType)particleData.targetBone);
            if (!particleData.attach) appearPos += attachTarget.BattlePosition;
        }
        effect.Place.LocalPosition = appearPos;
        // drawSize is a percentage: 150 multiplies the present scale by 1.5, while 0 or less
        // leaves it as it is.
        if (particleData.drawSize > 0) effect.Place.LocalScale *= particleData.drawSize / 100f;
        if (attachTarget != null && particleData.attach)
            attachTarget.AddFloatUnaffectedLostSeparationObject(effect.Object);
        else effect.Object.SetParent(GetEffectCanvas());
        return effect;
    }
}
