using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using kvo.engine.sound;

namespace kvo.window.devices;

/// <summary>
/// Lets the machine's sound device read the mixer on its own thread, so that a slow frame makes no gap. A device that
/// goes away, because headphones are unplugged or the sound server restarts, is opened again as soon as there is one.
/// </summary>
sealed unsafe class SoundDevice : IDisposable
{
    static readonly TimeSpan PauseBetweenChecks = TimeSpan.FromSeconds(1);

    /// <summary>Each vain try to open a device again doubles the pause, because it costs a little memory.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(30);

    static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(3);

    readonly Mixer m_mixer;
    readonly GCHandle m_state;
    readonly ManualResetEventSlim m_isEnding = new();

    /// <summary>Opens, checks and closes the device, because opening can take as long as many frames.</summary>
    readonly Thread m_keeper;

    public SoundDevice(Mixer mixer)
    {
        m_mixer = mixer;
        m_state = GCHandle.Alloc(mixer);
        m_keeper = new Thread(KeepDevice) { IsBackground = true, Name = "sound" };
        m_keeper.Start();
    }

    /// <summary>Whether the device didn't close in time. The library must not be shut down then.</summary>
    public bool IsStuck { get; private set; }

    public void Dispose()
    {
        m_isEnding.Set();
        // A sound server that accepts the device but never plays it would hold up the end of the game.
        IsStuck = !m_keeper.Join(LongestEnd);
        if (IsStuck) return;

        m_isEnding.Dispose();
        m_state.Free();
    }

    void KeepDevice()
    {
        if (Sdl.InitSubSystem(Sdl.AudioSystem) != 0)
        {
            Log.Info("No sound: this machine has no sound system.");
            return;
        }
        // With another sound system, the game could take the device away from the server that is just restarting.
        string system = Sdl.ReadAudioSystem();
        uint device = Open();
        if (device == 0)
        {
            Log.Info("No sound: no sound device can be opened.");
            return;
        }
        for (var pause = PauseBetweenChecks; !m_isEnding.Wait(pause);)
        {
            if (device != 0 && Sdl.GetAudioDeviceStatus(device) != Sdl.AudioStopped) continue;
            // The library crashes when it connects to a PulseAudio that has no device at all.
            if (Sdl.CountAudioDevices(0) == 0) continue;

            // This also closes the old device. Without it, the connection to a server that has ended would stay.
            m_mixer.HasDevice = false;
            device = Sdl.RestartAudio(system) == 0 ? Open() : 0;
            pause = device != 0 ? PauseBetweenChecks : pause * 2 < LongestPause ? pause * 2 : LongestPause;
        }
        if (device != 0) Sdl.CloseAudioDevice(device);
        m_mixer.HasDevice = false;
    }

    /// <summary>Opens the usual device of this machine and lets it play; 0 if that fails.</summary>
    uint Open()
    {
        var wanted = new Sdl.AudioFormat
        {
            Rate = Mixer.Rate,
            Format = Sdl.FloatSamples,
            Channels = 2,
            Samples = 1024,
            Callback = &Pull,
            State = GCHandle.ToIntPtr(m_state),
        };
        Sdl.AudioFormat obtained;
        uint device = Sdl.OpenAudioDevice(0, 0, &wanted, &obtained, 0);
        m_mixer.HasDevice = device != 0;
        if (device != 0) Sdl.PauseAudioDevice(device, 0);
        return device;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Pull(nint state, byte* stream, int length)
    {
        var samples = new Span<float>(stream, length / sizeof(float));
        // An exception that left this method would end the whole program, because native code calls it.
        try { ((Mixer)GCHandle.FromIntPtr(state).Target!).Read(samples); }
        catch (Exception error)
        {
            samples.Clear();
            Log.Error(error, "mixing sounds");
        }
    }
}
