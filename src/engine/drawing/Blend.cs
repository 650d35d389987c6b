namespace kvo.engine.drawing;

/// <summary>
/// How a picture is mixed with what lies behind it. Both ways use the same setting of the device, so alternating
/// between them costs no draw calls.
/// </summary>
public enum Blend { Normal, Add }
