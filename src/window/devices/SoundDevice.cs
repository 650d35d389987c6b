using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using kvo.engine.sound;

namespace kvo.window.devices;

/// <summary>
/// Lets the machine's sound device read the mixer on its own thread, so that a slow frame makes no gap.
/// </summary>
sealed unsafe class SoundDevice : IDisposable
{
    readonly Mixer m_mixer;
    readonly GCHandle m_state;
    readonly uint m_device;

    public SoundDevice(Mixer mixer)
    {
        m_mixer = mixer;
        m_state = GCHandle.Alloc(mixer);
        if (Sdl.InitSubSystem(Sdl.AudioSystem) != 0)
        {
            Log.Info("No sound: this machine has no sound system.");
            return;
        }
        var wanted = new Sdl.AudioFormat
        {
            Rate = mixer.Rate,
            Format = Sdl.FloatSamples,
            Channels = 2,
            Samples = 1024,
            Callback = &Pull,
            State = GCHandle.ToIntPtr(m_state),
        };
        Sdl.AudioFormat obtained;
        m_device = Sdl.OpenAudioDevice(0, 0, &wanted, &obtained, 0);
        if (m_device == 0)
        {
            Log.Info("No sound: no sound device can be opened.");
            return;
        }
        mixer.HasDevice = true;
        Sdl.PauseAudioDevice(m_device, 0);
    }

    public void Dispose()
    {
        if (m_device != 0) Sdl.CloseAudioDevice(m_device);
        m_mixer.HasDevice = false;
        m_state.Free();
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
