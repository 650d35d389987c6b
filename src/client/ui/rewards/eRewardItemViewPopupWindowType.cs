namespace kvo.client.ui;

public enum eRewardItemViewPopupWindowType
{
    /// <summary>The kind is chosen by the number of rewards.</summary>
    None = 0,
    Single = 1,
    Multi = 2,
}
