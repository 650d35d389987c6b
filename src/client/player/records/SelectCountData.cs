namespace ServerData;

/// <summary>The reward of one present.</summary>
public sealed class SelectCountData : ItemData
{
    public int index;
}
