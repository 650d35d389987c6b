namespace kvo.database;

/// <summary>A picture that leads somewhere when tapped.</summary>
public sealed class cBannerData : DataRow
{
    public string option = "";
    public string imagePath = "";
    public int location; // BannerLocation
    public int transition = 1; // TransitionCategory
    public int targetPlatform; // TargetPlatform
}
