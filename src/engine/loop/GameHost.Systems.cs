using kvo.engine.bundles;
using kvo.engine.input;
using kvo.engine.sound;
using kvo.engine.system;
using kvo.engine.ui;

namespace kvo.engine.loop;

/// <summary>
/// The systems of the game. Each works in its own phase of a frame, between the hooks of the components.
/// </summary>
public sealed partial class GameHost
{
    StoredSettings? m_settings;

    public DrawSystem Drawing => field ??= new DrawSystem(this);
    public Mixer Sound { get; } = new();
    public PointerSystem Pointers { get; } = new();
    public Keyboard Keyboard { get; } = new();
    public LayoutSystem Layout { get; } = new();
    public AssetLibrary Assets { get; } = new();
    public DownloadCache Downloads => field ??= new DownloadCache(Path.Combine(Options.DataFolder, "downloads"));
    public StoredSettings Settings =>
        m_settings ??= new StoredSettings(Path.Combine(Options.DataFolder, "settings.json"));

    void RunSound(int frames)
    {
        if (!Sound.HasDevice) Sound.Advance(frames / (double)Clock.FramesPerSecond);
    }

    /// <summary>
    /// Measures and draws letters. The program sets it before the first scene; without one no text shows.
    /// </summary>
    public ITextShaper? TextShaper { get; set; }

    void RunInput()
    {
        Layout.FollowCamera();
        Pointers.Run(Keyboard);
    }

    void RunLayout() => Layout.Run();

    void RunDrawing()
    {
        Drawing.Run();
        Assets.Unseen.DropOld();
    }

    void EndSystems()
    {
        m_settings?.Save();
        if (Options.DataFolder == HostOptions.OwnFolder && Directory.Exists(HostOptions.OwnFolder))
            Directory.Delete(HostOptions.OwnFolder, recursive: true);
    }
}
