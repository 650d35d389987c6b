using System.Runtime.InteropServices;

namespace kvo.window.devices;

/// <summary>
/// Settings for native libraries. On Unix, the runtime's own copy of the environment doesn't reach them.
/// </summary>
static partial class NativeEnvironment
{
    public static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        if (!OperatingSystem.IsWindows() && SetVariable(name, value, 1) != 0)
            throw new InvalidOperationException($"The environment refuses {name}.");
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
