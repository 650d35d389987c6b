using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using kvo.engine.drawing;

namespace kvo.desktop.tests;

/// <summary>Adds events to the queue of the device library, as the system does for mouse and keyboard.</summary>
sealed unsafe class DeviceEvents
{
    const int EventBytes = 56;

    readonly delegate* unmanaged[Cdecl]<byte*, int> m_push;
    readonly delegate* unmanaged[Cdecl]<byte*, byte*> m_copy;

    public DeviceEvents()
    {
        string library =
            Directory.EnumerateFiles(AppContext.BaseDirectory, "libSDL2-2.0.so.0", SearchOption.AllDirectories).First();
        nint handle = NativeLibrary.Load(library);
        m_push = (delegate* unmanaged[Cdecl]<byte*, int>)NativeLibrary.GetExport(handle, "SDL_PushEvent");
        m_copy = (delegate* unmanaged[Cdecl]<byte*, byte*>)NativeLibrary.GetExport(handle, "SDL_strdup");
    }

    /// <summary>
    /// A press and a release at once, which is shorter than any frame. The place is counted from the lower left corner
    /// of a window with its first size.
    /// </summary>
    public void Click(Vector2 place)
    {
        Button(0x401, place);
        Button(0x402, place);
    }

    /// <summary>Another window comes to the front while the button is pressed, and gets its release.</summary>
    public void PressAndLoseFocus(Vector2 place)
    {
        Button(0x401, place);
        LoseFocus();
    }

    public void LoseFocus() => Push(0x200, static data => data[12] = 13);

    /// <summary>Puts a finger into the upper left corner of the window.</summary>
    public void PressFinger(long id) => Push(0x700, data => BitConverter.TryWriteBytes(data[16..], id));

    public void ReleaseFinger(long id) => Push(0x701, data => BitConverter.TryWriteBytes(data[16..], id));

    /// <summary>The player closes the window.</summary>
    public void Close() => Push(0x100, static _ => { });

    /// <summary>Presses a letter together with Ctrl.</summary>
    public void Command(char letter) => Push(0x300, data =>
    {
        BitConverter.TryWriteBytes(data[20..], (int)letter);
        BitConverter.TryWriteBytes(data[24..], (ushort)0x40);
    });

    public void Type(string text) => Push(0x303, data => Encoding.UTF8.GetBytes(text, data[12..]));

    /// <summary>An input method reports its composition, and which part of it is being converted.</summary>
    public void Compose(string text, int start, int length)
    {
        byte[] bytes = [.. Encoding.UTF8.GetBytes(text), 0];
        bool isLong = bytes.Length > 32;
        Push(isLong ? 0x305u : 0x302u, data =>
        {
            if (!isLong) bytes.CopyTo(data[12..]);
            // A long text isn't part of its event. The reader has to free it.
            else fixed (byte* text = bytes) BitConverter.TryWriteBytes(data[16..], (long)m_copy(text));
            BitConverter.TryWriteBytes(data[(isLong ? 24 : 44)..], start);
            BitConverter.TryWriteBytes(data[(isLong ? 28 : 48)..], length);
        });
    }

    void Button(uint kind, Vector2 place) => Push(kind, data =>
    {
        data[16] = 1;
        BitConverter.TryWriteBytes(data[20..], (int)place.X);
        BitConverter.TryWriteBytes(data[24..], (int)(Screen.Height - place.Y));
    });

    delegate void Fill(Span<byte> data);

    void Push(uint kind, Fill fill)
    {
        byte* data = stackalloc byte[EventBytes];
        var span = new Span<byte>(data, EventBytes);
        span.Clear();
        BitConverter.TryWriteBytes(span, kind);
        fill(span);
        m_push(data);
    }
}
