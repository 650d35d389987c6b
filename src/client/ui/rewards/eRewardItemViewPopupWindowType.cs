namespace kvo.client.ui;

public enum eRewardItemViewPopupWindowType
{
    /// <summary>As many rewards as there are decide.</summary>
    None = 0,
    Single = 1,
    Multi = 2,
}
