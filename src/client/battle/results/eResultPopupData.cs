namespace kvo.client.battle;

/// <summary>The dialogs of the results.</summary>
public enum eResultPopupData
{
    /// <summary>Asks how often the units shall play the quest alone.</summary>
    PopUp_1 = 0,
    PopUp_2 = 1,
    PopUp_3 = 2,

    /// <summary>Asks whether to play the quest again.</summary>
    PopUp_4 = 3,
    PopUp_5 = 4,
}

public static class cResultPopupDataExpand
{
    static readonly Dictionary<eResultPopupData, string> Paths = new()
    {
        [eResultPopupData.PopUp_1] = "UI/Result/Result_Confirm_Delegate.prefab",
        [eResultPopupData.PopUp_2] = "UI/Result/Result_Popup_2.prefab",
        [eResultPopupData.PopUp_3] = "UI/Result/Result_Popup_3.prefab",
        [eResultPopupData.PopUp_4] = "UI/Result/Result_Confirm_Retry.prefab",
        [eResultPopupData.PopUp_5] = "UI/Result/Result_Popup_5.prefab",
    };

    public static string GetPrefabPath(this eResultPopupData popup) => Paths.GetValueOrDefault(popup, "");
}
