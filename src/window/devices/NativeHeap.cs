using System.Runtime.InteropServices;

namespace kvo.window.devices;

/// <summary>Settings for the memory of native libraries, such as the graphics driver.</summary>
static partial class NativeHeap
{
    const int MapThreshold = -3;
    const int SmallestMapped = 1024 * 1024;

    /// <summary>
    /// Gives large blocks like textures back to the system as soon as they are released. Otherwise the GNU C library
    /// soon places them between small ones, where their memory can't be given back.
    /// </summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux()) return;

        try { _ = SetOption(MapThreshold, SmallestMapped); }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries don't have this setting, and don't need it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
