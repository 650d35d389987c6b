using System.Text.Json;
using kvo.engine.system;

namespace Vantor.Sdk;

/// <summary>
/// Starts the platform in any scene that contains it, and receives the messages of the platform's own library. The
/// game only has one if its settings name a platform (<see cref="DesktopPlatform.Start"/>).
/// </summary>
public sealed partial class Vantor : Component
{
    const string SideMenuSwitch = "isCenter";

    static TaskEventHandler? _TaskEventListener;
    static bool _IsNetworkAvailable;
    static Rect _WidgetRect;
    static DateTime _StUpdateTime;

    NativeObject? _sdkPlugin;
    Animator? animator;
    bool isShowingMenu;

    /// <summary>The last one that was created.</summary>
    public static Vantor Instance { get; private set; } = null!;

    public static bool IsInitialized => true;
    public static bool IsNetworkAvailable => _IsNetworkAvailable;
    public static Rect WidgetRect => _WidgetRect;
    public static DateTime StUpdateTime { get => _StUpdateTime; set => _StUpdateTime = value; }

    public static event EventHandler? NetworkConnectionChanged;

    /// <summary>Called at once, because there is nothing to wait for.</summary>
    public static event EventHandler Initialized
    {
        add => value(Instance, EventArgs.Empty);
        remove { }
    }

    public static void RegisterTaskEventListener(TaskEventHandler listener) => _TaskEventListener += listener;
    public static void UnregisterTaskEventListener(TaskEventHandler listener) => _TaskEventListener -= listener;

    public static NativeObject getAndroidObj() => Instance._sdkPlugin!;

    public static void ShowNetworkErrorDialog(string title, string message) =>
        getAndroidObj().Call("showNetworkErrorDialog", title, message);

    public static void OpenInviteDialog() => getAndroidObj().Call("openInviteDialog");
    public static void OpenWebView(WebViewPage page, string url) => getAndroidObj().Call("openWebView", (int)page, url);
    public static void OpenUpgradeDialogForGuest() => getAndroidObj().Call("openUpgradeDialogForGuest");

    public static void ShowMenuButton(bool isShow) => SceneObject.FindNamed("MenuButton")?.IsActive = isShow;

    public static void SetFlickPosition(FlickPosition pos) => Instance.Get<TouchScript>()?.setFlickPosition(pos);

    public static void OnClickMenuButton() => Instance.ToggleMenu();

    public static void Log(string log) => Instance?._sdkPlugin?.Call("log", log);
    public static void LogException(Exception ex) => Instance?._sdkPlugin?.Call("logException", ex.ToString());

    protected override void OnCreate()
    {
        SdkPlugin.Initialize();
        Instance = this;
        _sdkPlugin = new NativeObject("com.vantor.sdk.SdkPlugin", Name);
        GameHost.AtEnd(Forget);
    }

    protected override void OnDestroy() => _sdkPlugin?.Call("destroy");

    void ToggleMenu()
    {
        animator ??= SceneObject.FindNamed("Container")?.Get<Animator>();
        isShowingMenu = !isShowingMenu;
        animator?.SetSwitch(SideMenuSwitch, isShowingMenu);
    }

    void ReceiveTaskEvent(string json)
    {
        Log(json);
        var members = Members(json);
        var arguments = new TaskEventArgs((TaskEventClassType)Member<long>(members, "classType"),
            (TaskEventType)Member<long>(members, "eventType"));
        if (Member<object?>(members, "result") is { } result) arguments.Parameters["result"] = Plain(result);
        if (Member<string?>(members, "error") is { } error) arguments.Parameters["error"] = error;
        _TaskEventListener?.Invoke(this, arguments);
    }

    void ReceiveNetwork(string json)
    {
        _IsNetworkAvailable = Member<bool>(Members(json), "connected");
        NetworkConnectionChanged?.Invoke(this, EventArgs.Empty);
    }

    void ReceiveWidgetLayout(string json)
    {
        var members = Members(json);
        long left = Member<long>(members, "left"), top = Member<long>(members, "top");
        long right = Member<long>(members, "right"), bottom = Member<long>(members, "bottom");
        _WidgetRect = new Rect(left, top, right - left, bottom - top);
    }

    static OrderedDictionary<string, object?> Members(string json) =>
        JsonTree.Read(json) as OrderedDictionary<string, object?> ?? throw new JsonException("A message is an object.");

    static T Member<T>(OrderedDictionary<string, object?> members, string name)
    {
        if (members.TryGetValue(name, out object? value) && (value is T || value == null && default(T) == null))
            return (T)value!;
        throw new JsonException($"The message's {name} is {value ?? "missing"}; expected {typeof(T).Name}.");
    }

    static object Plain(object result) => result switch
    {
        long number => (int)number,
        List<object?> list => list.Select(static entry => entry as string ?? JsonTree.Write(entry)).ToArray(),
        _ => result,
    };

    static void Forget()
    {
        (Instance, _TaskEventListener, NetworkConnectionChanged) = (null!, null, null);
        (_IsNetworkAvailable, _WidgetRect, _StUpdateTime) = (false, default, default);
        (s_requestApi, s_batchApi) = (null, null);
    }
}

public enum WebViewPage { Profile = 1, Support = 2, Inquiry = 3, Setting = 4, Invite = 5, GuestUpgrade = 8 }
