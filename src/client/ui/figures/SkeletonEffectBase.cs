/*
 * Keeps thrown effects at the bones of the figure beside it. On the first frame the view is
 * fetched and OnStart lets the subclass subscribe to its events; the subclass then hands each new
 * effect to SetupEffect. That reads the event's text and records the effect in a list, which
 * OnLateFrame goes through to follow the bones. Effects still in the list are destroyed with this
 * component.
 */
using System.Globalization;

namespace kvo.client.ui;

/// <summary>
/// Effects that a figure's motion throws out and that stay at its bones. To write one: listen in <see cref="OnStart"/>.
/// </summary>
public abstract class SkeletonEffectBase : Component
{
    protected sealed class PlayEffect(SceneObject effect)
    {
        public SceneObject Object => effect;
        public string? BoneName { get; set; }
        public float Zoffset { get; set; }
    }

    readonly List<PlayEffect> m_PlayEffectList = [];

    protected SkeletonView? Animation { get; private set; }

    protected virtual void OnStart() { }

    /// <summary>Puts an effect where the event's text says: "Bone:EF_Leg,Zoffset:0.5".</summary>
    protected void SetupEffect(SceneObject effect, SkeletonEvent happening, int defaultOrder)
    {
        // Adding keeps the order among the parts: 0 and 2 with a default of 10 become 10 and 12.
        foreach (var renderer in effect.GetAllBelow<DrawComponent>()) renderer.Order += defaultOrder;
        var played = new PlayEffect(effect);
        m_PlayEffectList.Add(played);
        foreach (var item in happening.text.Split(','))
        {
            // Items that aren't exactly one key and one value are skipped. The offset is applied
            // only after the loop, so the order of the keys doesn't matter.
            if (item.Split(':') is not [var key, var value]) continue;

            if (key == "Zoffset")
                played.Zoffset = float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture,
                    out float offset) ? offset : 0f;
            else if (key == "Bone" && Animation?.HasBone(value) == true) played.BoneName = value;
            else if (key == "Bone") Log.Error($"{Name}Bone:{value}");
        }
        if (played.BoneName != null) SetBoneWorldPosition(played);
        else effect.Place.LocalPosition -= new Vector3(0f, 0f, played.Zoffset);
    }

    protected override void OnFirstFrame()
    {
        Animation = Get<SkeletonView>();
        OnStart();
    }

    protected override void OnLateFrame()
    {
        // Effects can end by themselves, so dead ones are dropped before their place is touched.
        m_PlayEffectList.RemoveAll(static played => !played.Object.IsAlive);
        foreach (var played in m_PlayEffectList)
            if (played.BoneName != null) SetBoneWorldPosition(played);
    }

    protected override void OnDestroy()
    {
        foreach (var played in m_PlayEffectList) played.Object.Destroy();
    }

    void SetBoneWorldPosition(PlayEffect played)
    {
        var place = played.Object.Place;
        // Setting the whole position first keeps the offset from adding up over the frames. A bone
        // at (1, 2) with depth 0 and offset 0.5 gives a local depth 0.5 lower each time, not 0.5
        // more per frame.
        place.Position = new Vector3(Animation!.BonePosition(played.BoneName!), Animation.Place.WorldZ);
        place.LocalPosition -= new Vector3(0f, 0f, played.Zoffset);
    }
}
