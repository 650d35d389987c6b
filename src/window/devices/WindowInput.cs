using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using kvo.engine.input;
using kvo.engine.ui;

namespace kvo.window.devices;

/// <summary>
/// Adds the window's events to the engine's queue. It watches the events themselves: asking for the state once a frame
/// would miss quick clicks and the compositions of an input method.
/// </summary>
sealed unsafe class WindowInput : IDisposable
{
    static readonly Dictionary<uint, Key> Keys = new()
    {
        [27] = Key.Escape,
        [13] = Key.Enter,
        [32] = Key.Space,
        [8] = Key.Backspace,
        [127] = Key.Delete,
        [0x4000_0050] = Key.Left,
        [0x4000_004F] = Key.Right,
        [0x4000_0052] = Key.Up,
        [0x4000_0051] = Key.Down,
        [0x4000_004A] = Key.Home,
        [0x4000_004D] = Key.End,
        [0x4000_0058] = Key.Enter,
        [0x4000_00E1] = Key.Shift,
        [0x4000_00E5] = Key.Shift,
    };

    static readonly Dictionary<uint, Key> Commands = new()
    {
        ['a'] = Key.SelectAll,
        ['c'] = Key.Copy,
        ['v'] = Key.Paste,
        ['x'] = Key.Cut,
    };

    const uint F11 = 0x4000_0044;

    readonly InputQueue m_queue;
    readonly ScreenArea m_area;
    readonly GCHandle m_state;
    readonly List<long> m_fingers = [];
    TextInput? m_field;
    (int X, int Y, int Width, int Height) m_textArea;

    public WindowInput(InputQueue queue, ScreenArea area)
    {
        m_queue = queue;
        m_area = area;
        m_state = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&Watch, GCHandle.ToIntPtr(m_state));
        Sdl.StopTextInput();
    }

    public event Action<bool>? Minimized;

    /// <summary>Raised with false when the player turns to another window, with true at the return.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Raised when the player wants the whole screen, or the window back: by F11 or Alt and Enter.</summary>
    public event Action? FullScreenToggled;

    /// <summary>
    /// Decides, before the window opens, what the system's input method shows: the composition appears in our fields,
    /// at any length, and the choice of words in a window of the system.
    /// </summary>
    public static void Prepare()
    {
        NativeEnvironment.Set("SDL_IME_SUPPORT_EXTENDED_TEXT", "1");
        NativeEnvironment.Set("SDL_IME_SHOW_UI", "1");
    }

    /// <summary>Switches the system's input method on while a text is edited, and tells it where.</summary>
    public void Follow(Keyboard keyboard)
    {
        var textArea = keyboard.TextArea;
        var field = textArea == null ? null : keyboard.Field;
        if (m_field != field)
        {
            // It also stops between two fields, so that it forgets what the first one has taken.
            if (m_field != null) Sdl.StopTextInput();
            if (field != null) Sdl.StartTextInput();
            m_field = field;
            m_textArea = default;
        }
        if (textArea is { } area) ShowAt(m_area.ToWindow(area));
    }

    public void Dispose()
    {
        Sdl.RemoveEventWatch(&Watch, GCHandle.ToIntPtr(m_state));
        m_state.Free();
    }

    void ShowAt((int X, int Y, int Width, int Height) area)
    {
        if (m_textArea == area) return;

        m_textArea = area;
        int* place = stackalloc int[] { area.X, area.Y, area.Width, area.Height };
        Sdl.SetTextInputRect(place);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Watch(nint state, byte* data)
    {
        try { ((WindowInput)GCHandle.FromIntPtr(state).Target!).Handle(new WindowEvent(data)); }
        catch (Exception error) { Log.Error(error, "input"); }
        return 0;
    }

    void Handle(WindowEvent input)
    {
        switch (input.Kind)
        {
            // The system sends mouse events for fingers too.
            case EventKind.MouseMove or EventKind.MouseDown or EventKind.MouseUp when input.IsFingerAsMouse: break;
            case EventKind.MouseMove: m_queue.MoveMouse(m_area.ToScreen(input.MousePosition)); break;
            case EventKind.MouseDown when input.IsLeftButton:
                m_queue.PressMouse(m_area.ToScreen(input.MousePosition));
                break;
            case EventKind.MouseUp when input.IsLeftButton:
                m_queue.ReleaseMouse(m_area.ToScreen(input.MousePosition));
                break;
            case EventKind.Wheel:
                m_queue.TurnWheel(m_area.ToScreen(input.WheelPosition), input.WheelSteps);
                break;
            case EventKind.FingerDown or EventKind.FingerMove or EventKind.FingerUp: HandleFinger(input); break;
            case EventKind.KeyDown: PressKey(input); break;
            case EventKind.KeyUp: m_queue.ReleaseKey(Keys.GetValueOrDefault(input.KeyCode)); break;
            case EventKind.Text: m_queue.Type(input.Text); break;
            case EventKind.Composition:
                m_queue.Compose(input.Text, input.Converted.Start, input.Converted.Length);
                break;
            case EventKind.LongComposition:
                m_queue.Compose(input.TakeLongText(), input.LongConverted.Start, input.LongConverted.Length);
                break;
            case EventKind.Window: FollowWindow(input.WindowChange); break;
        }
    }

    void HandleFinger(WindowEvent input)
    {
        int finger = FingerNumber(input.FingerId);
        var place = m_area.ShareToScreen(input.FingerPosition);
        if (input.Kind == EventKind.FingerDown) m_queue.PressFinger(finger, place);
        else if (input.Kind == EventKind.FingerMove) m_queue.MoveFinger(finger, place);
        else
        {
            m_queue.ReleaseFinger(finger, place);
            m_fingers[finger] = -1;
        }
    }

    void PressKey(WindowEvent input)
    {
        var key = Keys.GetValueOrDefault(input.KeyCode);
        if (input.KeyCode == F11 || input.IsAltHeld && key == Key.Enter)
        {
            if (!input.IsRepeat) FullScreenToggled?.Invoke();
        }
        else if (m_field != null && input.IsCommandHeld && Commands.TryGetValue(input.KeyCode, out var command))
        {
            m_queue.PressKey(command);
            m_queue.ReleaseKey(command);
        }
        // Held keys repeat only while a text is edited, because the back key would otherwise go back several times.
        else if (!input.IsRepeat || m_field != null) m_queue.PressKey(key);
    }

    void FollowWindow(byte change)
    {
        switch (change)
        {
            case WindowEvent.Minimized or WindowEvent.Restored:
                Minimized?.Invoke(change == WindowEvent.Minimized);
                break;
            case WindowEvent.FocusLost:
                // The release may be reported to another window instead of this one.
                for (int i = 0; i < Math.Max(1, m_fingers.Count); i++) m_queue.CancelFinger(i);
                m_fingers.Clear();
                m_queue.Compose("", 0);
                FocusChanged?.Invoke(false);
                break;
            case WindowEvent.FocusGained: FocusChanged?.Invoke(true); break;
        }
    }

    /// <summary>Finds the smallest free number for a finger. The first finger gets 0, like the mouse.</summary>
    int FingerNumber(long id)
    {
        int number = m_fingers.IndexOf(id);
        if (number >= 0) return number;

        number = m_fingers.IndexOf(-1);
        if (number < 0)
        {
            number = m_fingers.Count;
            m_fingers.Add(id);
        }
        m_fingers[number] = id;
        return number;
    }
}
