using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using kvo.engine.drawing;

namespace kvo.desktop.tests;

/// <summary>
/// Puts events into the queue of the device library, as the system does when somebody uses mouse and keyboard.
/// </summary>
sealed unsafe class DeviceEvents
{
    const int EventBytes = 56;

    readonly delegate* unmanaged[Cdecl]<byte*, int> m_push;

    public DeviceEvents()
    {
        string library =
            Directory.EnumerateFiles(AppContext.BaseDirectory, "libSDL2-2.0.so.0", SearchOption.AllDirectories).First();
        m_push = (delegate* unmanaged[Cdecl]<byte*, int>)NativeLibrary.GetExport(NativeLibrary.Load(library),
            "SDL_PushEvent");
    }

    /// <summary>
    /// Press and release at once: shorter than any frame. The place counts from the lower left of a window that has its
    /// first size.
    /// </summary>
    public void Click(Vector2 place)
    {
        Button(0x401, place);
        Button(0x402, place);
    }

    /// <summary>Another window comes to the front while the button is down, and hears of its release.</summary>
    public void PressAndLoseFocus(Vector2 place)
    {
        Button(0x401, place);
        Push(0x200, static data => data[12] = 13);
    }

    /// <summary>Presses a letter while Ctrl is held.</summary>
    public void Command(char letter) => Push(0x300, data =>
    {
        BitConverter.TryWriteBytes(data[20..], (int)letter);
        BitConverter.TryWriteBytes(data[24..], (ushort)0x40);
    });

    public void Type(string text) => Push(0x303, data => Encoding.UTF8.GetBytes(text, data[12..]));

    public void Compose(string text) => Push(0x302, data => Encoding.UTF8.GetBytes(text, data[12..]));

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
