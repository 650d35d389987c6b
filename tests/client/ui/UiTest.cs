/*
 * Prepares the screen for tests of widgets, sounds and timelines: a camera, a canvas, the managers
 * and a cover. xUnit creates a new instance for each test case, so the constructor runs before
 * each one. Show turns template text into objects below the canvas, the pointer methods put input
 * into the queue and advance frames, and the Store methods write bundles that the host loads.
 * Files have to be stored before the code that should find them runs.
 */
using kvo.engine.bundles;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.sound;
using kvo.engine.templates;
using kvo.engine.ui;

namespace kvo.client.tests.ui;

/// <summary>A screen with the managers that widgets need, and with content from the test.</summary>
public abstract class UiTest : ClientTest, ITemplateAssets
{
    /// <summary>
    /// Component names in templates are looked up in these assemblies. That of the tests is
    /// included so that a test can bring its own component, such as Listener.
    /// </summary>
    static readonly ComponentTypes Types = new(typeof(UiTest).Assembly, typeof(InputManager).Assembly);

    const string Cover = """
        Cover 1280x720
          + CanvasCoverManager
            m_fadeCover = Fade:ImageDrawObject
            m_loadingText = Text:ImageDrawObject
            m_tips = Tips:LoadingAction
            m_unitParent = Text
            m_downloadSize = Size:TextLabel
            m_downloadBar = Bar:Slider
            m_AdvCover = Text
            m_canvasCoverObjects
              - type = Connecting, obj = Connecting
            m_InputCover = Text
          Connecting off
          Fade off
            + ImageDrawObject
          Text off
            + ImageDrawObject
          Tips off
            + LoadingAction
          Size off
            + TextLabel
          Bar off
            + Slider
        """;

    protected UiTest()
    {
        Host.Assets.Components = Types;
        Screen.Resize(1280, 720);
        new SceneObject("Camera").Add<Camera>();
        Canvas = new SceneObject("Canvas").Add<Canvas>();
        Canvas.Object.Add<TouchReceiver>();
        Manager<CanvasManager>();
        Manager<GeneralResourceLoader>();
        Manager<DataBaseManager>();
        Manager<WindowPageManager>();
        Manager<SoundManager>();
        Manager<InputManager>();
        Read(Cover).Copy();
        // Otherwise the first frame would react to input from before the test.
        Host.Frame();
    }

    protected Canvas Canvas { get; }
    protected InputQueue Input => Host.Pointers.Queue;

    /// <summary>Adds a copy of a template to the canvas. Places are counted from the upper left corner.</summary>
    protected SceneObject Show(string template) => Read(template).Copy(Canvas.Object);

    protected T Show<T>(string template) where T : class => Show(template).GetBelow<T>()!;

    /// <summary>The middle of an object, in pixels of the screen.</summary>
    protected static Vector2 PlaceOf(SceneObject node) =>
        Camera.Main!.ToScreen(node.Place.ToWorld(node.Place.Rect.Center));
    protected static Vector2 PlaceOf(Component component) => PlaceOf(component.Object);

    protected void Press(Vector2 place)
    {
        Input.PressMouse(place);
        Host.Frame();
    }

    protected void Move(Vector2 place)
    {
        Input.MoveMouse(place);
        Host.Frame();
    }

    protected void Release(Vector2 place)
    {
        Input.ReleaseMouse(place);
        Host.Frame();
    }

    /// <summary>
    /// Takes three frames in all, which a test that counts frames has to add.
    /// </summary>
    protected void Tap(Vector2 place)
    {
        Press(place);
        Release(place);
        Host.Frame();
    }

    /// <summary>Adds files to the loaded bundles under the paths that the game uses.</summary>
    protected void Store(Action<string, BundleWriter> add, params string[] paths)
    {
        // One writer makes one bundle, so the paths are grouped first. A path for which
        // AssetPath.Split gives null throws here.
        foreach (var bundle in paths.GroupBy(static path => AssetPath.Split(path)!.Value.Bundle))
        {
            var writer = new BundleWriter(bundle.Key);
            foreach (var path in bundle) add(path, writer);
            Host.Assets.Load(writer.ToArray());
        }
    }

    /// <summary>Adds square pictures of one colour.</summary>
    protected void StorePictures(params string[] paths) =>
        Store(static (path, writer) => writer.AddPicture(path, 4, 4, [.. Enumerable.Repeat((byte)255, 64)]), paths);

    /// <summary>
    /// Writes a constant level with two values per frame. The cast comes before the doubling, so
    /// both channels get the same length even when seconds does not give a whole number of frames.
    /// </summary>
    protected void StoreSounds(float seconds, params string[] paths) =>
        Store((path, writer) => writer.AddSound(path,
            WaveFile.Write([.. Enumerable.Repeat((short)1000, (int)(seconds * Mixer.Rate) * 2)])), paths);

    /// <summary>Adds tables of master data from JSON, and loads them.</summary>
    protected void StoreTables(params (string Name, DataAsset Table)[] tables)
    {
        var folder = $"{MasterDataTables.MASTER_DATA_FOLDER}/{MasterDataTables.DATA_FOLDER}/";
        // Array.Find takes the first match, so names must be unique: two tables of one name would
        // both be written with the data of the first.
        Store((path, writer) => writer.AddData(path, Array.Find(tables, table => folder + table.Name == path).Table),
            [.. tables.Select(table => folder + table.Name)]);
        foreach (var (name, _) in tables) Run(DataBaseManager.Instance.LoadAsync<DataAsset>(name, static _ => { }));
    }

    /// <summary>
    /// Templates that name assets need an override. The base constructor already passes this to the
    /// reader, so an override should not rely on what the constructor of its own class sets up.
    /// </summary>
    public virtual object? FindAsset(Type type, string path) => null;
    public virtual SceneObject? FindTemplate(string path) => null;

    SceneObject Read(string template) => TemplateReader.Read("test", template, Types, this);
}
