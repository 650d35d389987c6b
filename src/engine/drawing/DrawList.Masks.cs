namespace kvo.engine.drawing;

public sealed partial class DrawList
{
    (int FirstBatch, int BatchCount)[] m_masks = new (int, int)[4];
    int m_maskCount;
    int m_mask = -1;
    MaskUse m_maskUse;
    int m_firstOwnBatch;

    /// <summary>The batches that give each mask its shape. They stand among the others and aren't seen.</summary>
    public ReadOnlySpan<(int FirstBatch, int BatchCount)> Masks => m_masks.AsSpan(0, m_maskCount);

    /// <summary>
    /// Begins the shape of a mask for this frame. It consists of the quads up to <see cref="EndMask"/>; the mask is
    /// where they are opaque.
    /// </summary>
    public int BeginMask()
    {
        UseMask(-1, MaskUse.None);
        m_firstOwnBatch = BatchCount;
        if (m_maskCount == m_masks.Length) Array.Resize(ref m_masks, m_maskCount * 2);
        m_masks[m_maskCount] = (BatchCount, 0);
        return m_maskCount++;
    }

    public void EndMask()
    {
        ref var mask = ref m_masks[m_maskCount - 1];
        mask.BatchCount = BatchCount - mask.FirstBatch;
        m_firstOwnBatch = BatchCount;
        m_lastTexture = null;
    }

    /// <summary>Lets a mask cut what is added from now on.</summary>
    public void UseMask(int mask, MaskUse use)
    {
        m_mask = use == MaskUse.None ? -1 : mask;
        m_maskUse = use;
        m_lastTexture = null;
    }

    void ClearMasks()
    {
        m_maskCount = m_firstOwnBatch = 0;
        m_mask = -1;
        m_maskUse = MaskUse.None;
    }
}
