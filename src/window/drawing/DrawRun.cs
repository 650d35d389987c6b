/*
 * Holds a range of quads and the device state that they share, so that one call can draw them.
 */
using Microsoft.Xna.Framework.Graphics;

namespace kvo.window.drawing;

/// <summary>Quads that go to the device in one call.</summary>
struct DrawRun
{
    public Texture2D Texture;
    public Rect? Scissor;
    public int Mask;
    public MaskUse MaskUse;
    public bool IsCoarse;
    public int FirstQuad;
    public int QuadCount;

    /// <summary>
    /// The quad ranges aren't compared, so the caller has to know that they adjoin.
    /// </summary>
    public readonly bool Continues(in DrawRun other) =>
        Texture == other.Texture && Mask == other.Mask && MaskUse == other.MaskUse && IsCoarse == other.IsCoarse
            && Scissor == other.Scissor;
}
