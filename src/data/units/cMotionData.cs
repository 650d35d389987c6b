namespace kvo.database;

/// <summary>An animation of a figure, and the frames at which an attack is cut into its phases.</summary>
public sealed class cMotionData : DataRow
{
    public string motionName = "";
    public int[] motionFrames = [];
}
