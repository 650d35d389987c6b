namespace kvo.client.ui;

public enum eRewardItemViewPopupWindowType
{
    /// <summary>The number of rewards decides.</summary>
    None = 0,
    Single = 1,
    Multi = 2,
}
