using kvo.engine.bundles;
using kvo.engine.colliders;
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

    /// <summary>
    /// Lets a component take part in everything that concerns it as long as it is effective, so that no class has to
    /// see to that itself.
    /// </summary>
    internal void NoteSwitch(Component component)
    {
        NoteTreeChange();
        bool isOn = component.IsEffective;
        if (isOn) JoinPhases(component);
        if (component is IAnimated animated) Animation.Switch(animated, isOn);
        if (component is ILaidOut) Keep(Layout.Parts, component, isOn);
        if (component is Canvas canvas) Keep(Layout.Canvases, canvas, isOn);
        if (component is Camera camera) Keep(Drawing.Cameras, camera, isOn);
        if (component is Collider collider) Keep(Pointers.Colliders, collider, isOn);
    }

    static void Keep<T>(List<T> all, T one, bool isIn)
    {
        if (isIn) all.Add(one);
        else all.Remove(one);
    }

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
