using System.Runtime.InteropServices;

namespace kvo.window.devices;

/// <summary>The memory of native libraries, such as the graphics driver.</summary>
static partial class NativeHeap
{
    const int MapThreshold = -3;
    const int SmallestMapped = 1024 * 1024;

    /// <summary>
    /// Gives large blocks like textures back to the system as soon as they are released. Otherwise the GNU C library
    /// soon places them between small ones, where their memory can't be given back.
    /// </summary>
    public static void Prepare() => Call(static () => SetOption(MapThreshold, SmallestMapped));

    /// <summary>Gives free small blocks back to the system, which takes a few milliseconds.</summary>
    public static void Trim() => Call(static () => TrimHeap(0));

    static void Call(Func<int> function)
    {
        if (!OperatingSystem.IsLinux()) return;

        try { _ = function(); }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries don't have these functions, and don't need them.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nint kept);
}
