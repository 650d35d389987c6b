namespace kvo.client.ui;

/// <summary>Shows certain parts of a figure in coarse squares. The names of those parts say so.</summary>
public sealed class SkeletonPixelate : Component
{
    const string SlotMark = "MaskPixelate";

    [Template] Material? PixelateMat = null;
    readonly List<Material> m_materials = [];

    public Material? PixelateMaterial { get => PixelateMat; set => PixelateMat = value; }

    public List<string> GetSlotList() => Get<SkeletonView>()?.Data?.slots.ConvertAll(static slot => slot.name) ?? [];

    /// <summary>Gives each slot its own copy of the look.</summary>
    public void SetCustomSlotMaterial(string slotName, Material? material)
    {
        if (Get<SkeletonView>() is not { Skeleton: { } skeleton } figure || figure.Data!.FindSlot(slotName) < 0) return;

        if (material == null)
        {
            Log.Error("no material.");
            return;
        }
        var copy = material.Copy();
        m_materials.Add(copy);
        skeleton.SetMaterial(slotName, copy);
    }

    /// <summary>Sets the side of a square, in canvas units.</summary>
    public void SetPixelateScale(float scale)
    {
        foreach (var material in m_materials) material.PixelSize = scale;
    }

    public void SetPixelateLayer(int layer) => Get<SkeletonView>()?.Layer = layer;

    protected override void OnFirstFrame()
    {
        foreach (var slot in GetSlotList())
            if (slot.Contains(SlotMark)) SetCustomSlotMaterial(slot, PixelateMat);
    }
}
