namespace kvo.database;

/// <summary>Place, angles and size of a marker. Values that aren't numbers are taken from the template.</summary>
public sealed class cCharacterUIOffsetBaseData
{
    public Vector3 pos;
    public Vector3 rot = Vector3.One; // degrees
    public Vector3 scale = Vector3.One;
}
