/*
 * Maps each kind of link popup to the path of its prefab.
 */
namespace kvo.client.account;

public enum eCooperationPopupPrefabData
{
    Base = 0,
    CheckVANTOR = 1,
    SendPassword = 2,
    ReceiverPassword = 3,
    SuccessVANTOR = 4,
    SuccessPassword = 5,
    Receive = 6,
    Finish = 7,
}

public static class cCooperationPopupPrefabDataExpand
{
    /// <summary>
    /// Indexed by the enum's value, so the order must match: SendPassword is 2 and gives
    /// Send_Password.
    /// </summary>
    static readonly string[] Names = ["Select", "Check_VANTOR", "Send_Password", "Receiver_Password", "Success_VANTOR",
        "Success_Password", "Receive", "Finish"];

    /// <summary>
    /// The cast turns negative values into huge ones, so one comparison rejects both ends; 8 and -1
    /// give an empty path.
    /// </summary>
    public static string GetPrefabPath(eCooperationPopupPrefabData value) =>
        (uint)value < Names.Length ? $"UI/CooperationData/Cooperation_{Names[(int)value]}.prefab" : "";
}
