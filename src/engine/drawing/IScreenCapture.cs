namespace kvo.engine.drawing;

/// <summary>Copies what the screen shows. The window provides it.</summary>
public interface IScreenCapture
{
    /// <summary>Makes a new texture of an area, which is in pixels of the <see cref="Screen"/>, y up.</summary>
    Texture Capture(Rect area);
}
