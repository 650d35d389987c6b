using System.Runtime.InteropServices;
using System.Text;

namespace kvo.window.devices;

enum EventKind : uint
{
    Window = 0x200,
    KeyDown = 0x300,
    KeyUp = 0x301,
    Composition = 0x302,
    Text = 0x303,
    LongComposition = 0x305,
    MouseMove = 0x400,
    MouseDown = 0x401,
    MouseUp = 0x402,
    Wheel = 0x403,
    FingerDown = 0x700,
    FingerUp = 0x701,
    FingerMove = 0x702,
}

/// <summary>Reads one event of the device library.</summary>
readonly unsafe ref struct WindowEvent(byte* data)
{
    public const byte Minimized = 7;
    public const byte Restored = 9;
    public const byte FocusGained = 12;
    public const byte FocusLost = 13;

    const int TextBytes = 32;
    const int LongTextAt = 16;
    const uint AltKeys = 0x300;

    /// <summary>The keys that turn letters into commands: Ctrl, or Command on a Mac.</summary>
    static readonly uint CommandKeys = OperatingSystem.IsMacOS() ? 0xC00u : 0xC0u;

    public EventKind Kind => (EventKind)Number(0);

    /// <summary>
    /// Whether a mouse event was caused by a finger. The system sends both kinds of events for fingers.
    /// </summary>
    public bool IsFingerAsMouse => Number(12) == uint.MaxValue;

    public byte WindowChange => data[12];

    public bool IsLeftButton => data[16] == 1;

    public Vector2 MousePosition => new((int)Number(20), (int)Number(24));

    public Vector2 WheelSteps => new((int)Number(16), (int)Number(20));

    public Vector2 WheelPosition => new((int)Number(36), (int)Number(40));

    public bool IsRepeat => data[13] != 0;

    /// <summary>The letter on the key, or a number above <see cref="char.MaxValue"/> for others.</summary>
    public uint KeyCode => Number(20);

    public bool IsCommandHeld => (Number(24) & CommandKeys) != 0 && !IsAltHeld;

    public bool IsAltHeld => (Number(24) & AltKeys) != 0;

    public string Text
    {
        get
        {
            var bytes = new ReadOnlySpan<byte>(data + 12, TextBytes);
            int end = bytes.IndexOf((byte)0);
            return Encoding.UTF8.GetString(end < 0 ? bytes : bytes[..end]);
        }
    }

    /// <summary>The part of a composition that is being converted, by its start and length.</summary>
    public (int Start, int Length) Converted => ConvertedAt(12 + TextBytes);

    public (int Start, int Length) LongConverted => ConvertedAt(LongTextAt + sizeof(long));

    /// <summary>
    /// Reads the text of a long composition, to which the event only points. The reader has to free it, so it is
    /// removed from the event.
    /// </summary>
    public string TakeLongText()
    {
        byte** text = (byte**)(data + LongTextAt);
        string taken = Sdl.TakeText(*text);
        *text = null;
        return taken;
    }

    public long FingerId => MemoryMarshal.Read<long>(new ReadOnlySpan<byte>(data + 16, 8));

    /// <summary>The finger's place as a share of the window.</summary>
    public Vector2 FingerPosition =>
        new(BitConverter.UInt32BitsToSingle(Number(24)), BitConverter.UInt32BitsToSingle(Number(28)));

    (int, int) ConvertedAt(int at) => ((int)Number(at), (int)Number(at + 4));

    uint Number(int at) => *(uint*)(data + at);
}
