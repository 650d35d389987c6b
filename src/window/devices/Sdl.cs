using System.Reflection;
using System.Runtime.InteropServices;

namespace kvo.window.devices;

/// <summary>The functions that the window needs from the device library of the graphics package.</summary>
static unsafe partial class Sdl
{
    const string Library = "SDL2";

    public const uint AudioSystem = 0x10;
    public const ushort FloatSamples = 0x8120;
    public const int AudioStopped = 0;

    public const uint FullScreen = 0x1001;
    public const uint Maximized = 0x80;

    [StructLayout(LayoutKind.Sequential)]
    public struct Area
    {
        public int X;
        public int Y;
        public int Width;
        public int Height;
    }

    [StructLayout(LayoutKind.Sequential)]
    public struct AudioFormat
    {
        public int Rate;
        public ushort Format;
        public byte Channels;
        public byte Silence;
        public ushort Samples;
        public ushort Padding;
        public uint Size;
        public delegate* unmanaged[Cdecl]<nint, byte*, int, void> Callback;
        public nint State;
    }

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Resolve);

    static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Library) return 0;

        // This is the same file that the graphics package has loaded, so that both use one library.
        string file = OperatingSystem.IsWindows()
            ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        string system = OperatingSystem.IsWindows() ? "win" : OperatingSystem.IsMacOS() ? "osx" : "linux";
        string processor = RuntimeInformation.ProcessArchitecture.ToString().ToLowerInvariant();
        foreach (var folder in (string[])["", $"runtimes/{system}-{processor}/native", $"runtimes/{system}/native"])
            if (NativeLibrary.TryLoad(Path.Combine(AppContext.BaseDirectory, folder, file), out nint handle))
                return handle;
        return NativeLibrary.Load(file, assembly, path);
    }

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint state);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint state);

    [LibraryImport(Library, EntryPoint = "SDL_StartTextInput")]
    public static partial void StartTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_StopTextInput")]
    public static partial void StopTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    [LibraryImport(Library, EntryPoint = "SDL_GetNumVideoDisplays")]
    public static partial int CountScreens();

    /// <summary>Tells what a screen has free beside the system's own bars.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    public static partial int GetFreeArea(int screen, Area* area);

    /// <summary>Tells how many dots an inch has on a screen; on Windows, as many as its user wants.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayDPI")]
    public static partial int GetDots(int screen, float* diagonal, float* across, float* down);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static partial uint GetWindowState(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowFullscreen")]
    public static partial int SetFullScreen(nint window, uint kind);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void Maximize(nint window);

    /// <summary>Gives a copy of the text, to be read with <see cref="TakeText"/>.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    private static partial byte* GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(byte* memory);

    public static string ReadClipboard() => TakeText(GetClipboardText());

    /// <summary>Reads a text that the library has made for us, and frees it.</summary>
    public static string TakeText(byte* text)
    {
        try { return Marshal.PtrToStringUTF8((nint)text) ?? ""; }
        finally { Free(text); }
    }

    /// <summary>Tells where text is edited, by four whole numbers: x, y, width, height in the window.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_SetTextInputRect")]
    public static partial void SetTextInputRect(int* area);

    [LibraryImport(Library, EntryPoint = "SDL_InitSubSystem")]
    public static partial int InitSubSystem(uint system);

    /// <summary>Gives a text that belongs to the library; null without a sound system.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentAudioDriver")]
    private static partial byte* GetCurrentAudioDriver();

    /// <summary>The name of the sound system that the library has chosen.</summary>
    public static string ReadAudioSystem() => Marshal.PtrToStringUTF8((nint)GetCurrentAudioDriver()) ?? "";

    /// <summary>Tells how many sound devices there are; -1 if that is unknown.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetNumAudioDevices")]
    public static partial int CountAudioDevices(int isCapture);

    /// <summary>Closes all sound devices, and connects to this sound system anew.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_AudioInit", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int RestartAudio(string system);

    [LibraryImport(Library, EntryPoint = "SDL_OpenAudioDevice")]
    public static partial uint OpenAudioDevice(nint name, int isCapture, AudioFormat* wanted, AudioFormat* obtained,
        int allowedChanges);

    /// <summary>Tells whether a device plays, pauses or, after it was lost, has stopped.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetAudioDeviceStatus")]
    public static partial int GetAudioDeviceStatus(uint device);

    [LibraryImport(Library, EntryPoint = "SDL_PauseAudioDevice")]
    public static partial void PauseAudioDevice(uint device, int isPaused);

    [LibraryImport(Library, EntryPoint = "SDL_CloseAudioDevice")]
    public static partial void CloseAudioDevice(uint device);
}
