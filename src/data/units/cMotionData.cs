namespace kvo.database;

/// <summary>An animation of a figure, and the frames that divide an attack into phases.</summary>
public sealed class cMotionData : DataRow
{
    public string motionName = "";
    public int[] motionFrames = [];
}
