namespace kvo.engine.drawing;

/// <summary>One corner of a quad: world units, place on the texture from 0 to 1, premultiplied colour.</summary>
public struct DrawVertex
{
    public Vector2 Position;
    public Vector2 Place;
    public uint Color;
}

/// <summary>Quads in a row that share everything but their corners.</summary>
public struct DrawBatch
{
    public Texture Texture;

    /// <summary>The world rectangle outside of which nothing shows.</summary>
    public Rect? Clip;

    /// <summary>Where these quads fade out instead of being cut.</summary>
    public SoftEdges Edges;

    /// <summary>The material, if the window has to apply its look: grey or pixelated.</summary>
    public Material? Material;

    /// <summary>The number of the mask that cuts these quads, or -1 without one.</summary>
    public int Mask;

    public MaskUse MaskUse;

    public int FirstQuad;
    public int QuadCount;
}
