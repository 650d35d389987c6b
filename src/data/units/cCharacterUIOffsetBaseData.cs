namespace kvo.database;

/// <summary>Place, angles and size of a marker. What isn't a number stays as the template has it.</summary>
public sealed class cCharacterUIOffsetBaseData
{
    public Vector3 pos;
    public Vector3 rot = Vector3.One; // degrees
    public Vector3 scale = Vector3.One;
}
