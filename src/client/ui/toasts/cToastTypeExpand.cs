/*
 * Loads a toast's prefab, copies it below the page manager's object, and sets its text and place
 * before the caller's step runs. MakeToast picks the prefab by type and decides how the toast
 * shares the screen with others; SayFailure uses a prefab of its own with a sound. Loading is
 * asynchronous, so toasts take their places in the order in which their loads complete.
 */
namespace kvo.client.ui;

public enum eToastType
{
    Center = 0,
    Bottom = 1,
    Fast = 2,
    LevelUp = 3,
    ClassChange = 4,
    GetBonus = 5,
    ChallengeBuff = 6,
}

/// <summary>Shows short messages over the screen that disappear by themselves.</summary>
public static class cToastTypeExpand
{
    const string RefusalPath = "UI/Common/Common_RefusalToast.prefab";
    const int RefusalSound = 200005;

    public static string GetPrefabName(eToastType param) => param switch
    {
        eToastType.Center => "UI/Common/Common_BaseToast.prefab",
        eToastType.Bottom => "UI/Common/Common_BottomToast.prefab",
        eToastType.Fast => "UI/Common/Common_FastToast.prefab",
        eToastType.LevelUp => "UI/Common/ToastLevelUp.prefab",
        eToastType.ClassChange => "UI/Common/Toast_ClassChange.prefab",
        eToastType.GetBonus => "UI/Common/ToastBonusAcquired.prefab",
        eToastType.ChallengeBuff => "UI/Common/Toast_Challenge_Buff.prefab",
        _ => "",
    };

    /// <summary>Tells the player that a feature isn't ready yet.</summary>
    public static void SayNotReady() => SayFailure(cMessageExpand.GetText(eMessage.DEBUG_DEVELOP));

    /// <summary>
    /// Tells the player that a page couldn't be loaded. A button that does nothing would look broken.
    /// </summary>
    public static void SayNotLoaded() => SayFailure(cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_UNKNOWN).title);

    public static Routine? MakeToast(eToastType param, string text, Action<ToastObject>? complete = null) =>
        Make(GetPrefabName(param), text, toast =>
        {
            // Must come before KeepPlace: FollowBottom acts only while no news is listed, and the
            // toast would otherwise find itself in the list.
            if (param == eToastType.Bottom) toast.FollowBottom();
            // Kept toasts push later ones down and aren't registered as the last message, so the
            // next short message doesn't cancel them. The remaining types do neither.
            if (param is eToastType.Bottom or eToastType.ChallengeBuff) toast.KeepPlace();
            else if (param is eToastType.Center or eToastType.Fast) toast.ReplaceLast();
            complete?.Invoke(toast);
        });

    /// <summary>Says that something isn't possible or has failed.</summary>
    public static void SayFailure(string text) => Make(RefusalPath, text, static toast =>
    {
        toast.ReplaceLast();
        SoundManager.Instance.PlaySe(RefusalSound);
    });

    static Routine? Make(string path, string text, Action<ToastObject> complete) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template =>
        {
            // If loading gives no template or the copy has no ToastObject, complete is never
            // called.
            if (template?.Copy(WindowPageManager.Instance.Object).Get<ToastObject>() is not { } toast) return;

            toast.Setup(text);
            // Has to run before complete, where KeepPlace may list this toast; afterwards it would
            // be placed 56 below itself.
            toast.MakeWay();
            complete(toast);
        });
}
