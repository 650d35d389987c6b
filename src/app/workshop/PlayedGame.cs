using System.Collections.Concurrent;
using System.Globalization;
using kvo.client.flow;
using kvo.client.home;
using kvo.client.quest;
using kvo.client.shop;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.sound;
using kvo.engine.ui;
using kvo.ui.title;
using kvo.window;

namespace kvo.app.workshop;

/// <summary>
/// The whole game, started as players start it, with a driver that controls it. Without a folder, each one begins with
/// a new player.
/// </summary>
sealed partial class PlayedGame : IDisposable
{
    readonly Studio? m_studio;
    readonly string? m_ownFolder;
    readonly ConcurrentQueue<string> m_troubles = [];

    /// <param name="takesPictures">False if the game will be shown in a window.</param>
    public PlayedGame(string? dataFolder = null, Uri? server = null, bool hasTutorial = false, string? platform = null,
        bool takesPictures = true)
    {
        if (dataFolder == null) dataFolder = m_ownFolder = Directory.CreateTempSubdirectory("kvo").FullName;
        Game = new LocalGame(
            new HostOptions { DataFolder = dataFolder, StartTime = Start }, server, hasTutorial, platform, Chance);
        Driver = new Driver(Game.Host, NextFrame) { Patience = 30f };
        if (takesPictures) Driver.Photographer = (m_studio = new Studio(Game.Host)).TakePicture;
        Log.Written += CollectTrouble;
        Game.Begin();
        Log.IsOn = true;
    }

    /// <summary>Plays a game that a window shows, with the window's own driver.</summary>
    public PlayedGame(LocalGame game, Driver driver) => (Game, Driver) = (game, driver);

    /// <summary>The time in KVO_NOW, at which the game begins; null to begin now.</summary>
    static DateTimeOffset? Start => ReadSetting("KVO_NOW") is { } time
        ? DateTimeOffset.Parse(time, null, DateTimeStyles.AssumeUniversal)
        : null;

    /// <summary>With a seed in KVO_SEED, the same player draws the same units every time.</summary>
    static Random Chance => ReadSetting("KVO_SEED") is { } seed
        ? new Random(int.Parse(seed))
        : new Random();

    static bool IsStoryTold => SceneObject.FindAnywhere<AdvScene>() != null;

    bool IsHome => SceneObject.FindAnywhere<HomeStateController>() != null && Driver.CanTouch("プレゼント");

    public LocalGame Game { get; }
    public Driver Driver { get; }

    public SoundRecorder? Recorder { get; private set; }

    /// <summary>
    /// Whether warnings and errors are expected. Otherwise the first one in the log ends the game, because a screen
    /// may look right and still have failed.
    /// </summary>
    public bool ExpectsTrouble { get; set; }

    /// <summary>Writes what is heard from now on into a WAV file.</summary>
    public void Record(string file)
    {
        Recorder?.Dispose();
        Recorder = new SoundRecorder(Game.Host.Sound, file);
    }

    /// <summary>Plays from the start to the title screen, where a tap begins the game.</summary>
    public void GoToTitle()
    {
        Driver.WaitFor<cWindowLogo>();
        Driver.Tap("OK");
        Driver.WaitFor<cWindowTitle>();
    }

    /// <summary>
    /// Plays from the start to the home, and closes what opens there at first. A new player accepts the terms.
    /// </summary>
    public void GoHome()
    {
        GoToTitle();
        EnterFromTitle();
        CloseFirstPages();
    }

    /// <summary>Closes the news and whatever else the home shows at first.</summary>
    public void CloseFirstPages()
    {
        Driver.Wait(2f);
        if (IsStoryTold) CloseLoginBonus();
        while (WindowPageManager.Instance.IsAnyOpened())
        {
            // The sheets of the login bonus ignore the back key.
            if (SceneObject.FindAnywhere<WindowLoginBonusPage>() is { } sheet) sheet.Close();
            else Driver.Press(Key.Escape);
            Driver.Wait(1f);
        }
    }

    /// <summary>Closes the sheets of the login bonus, and skips the story before them.</summary>
    public void CloseLoginBonus()
    {
        Driver.WaitUntil(static () => IsStoryTold || SceneObject.FindAnywhere<WindowLoginBonusPage>() != null,
            "the day begins");
        if (IsStoryTold) Driver.Tap("スキップ");
        Driver.WaitFor<WindowLoginBonusPage>();
        while (SceneObject.FindAnywhere<WindowLoginBonusPage>() is { } sheet)
        {
            sheet.Close();
            Driver.Wait(1f);
        }
    }

    public void EnterFromTitle()
    {
        Driver.Tap("Sky");
        Driver.WaitUntil(() => Driver.Find("同意して始める") != null || SceneObject.FindAnywhere<HomeScene>() != null,
            "the title lets the player in");
        if (Driver.Find("同意して始める") != null) Driver.Tap("同意して始める");
        Driver.WaitFor<HomeStateController>();
    }

    /// <summary>Leads the player home from anywhere, past whatever is open, if need be by way of the title.</summary>
    public void ReturnHome()
    {
        string[] waysOn = ["もう一度", "閉じる", "次へ", "OK", "いいえ", "タイトルへ", "Sky", "ホーム", "スキップ"];
        for (int i = 0; i < 120 && !IsHome; i++)
        {
            if (waysOn.FirstOrDefault(Driver.CanTouch) is { } way) Driver.Tap(way);
            else if (i % 5 == 4) Driver.Press(Key.Escape);
            Driver.Wait(1f);
        }
        if (!IsHome) throw new DriverException($"Nothing leads on from {string.Join(" | ", Driver.Texts())}");
    }

    /// <summary>Writes into a field that opens its own page for writing.</summary>
    public void Write(string field, string text)
    {
        Driver.Tap(field);
        var input = Driver.WaitFor<cPopupInputDeckName>();
        Driver.WaitUntil(() => SceneObject.FindAnywhere<TextInput>()?.IsFocused == true, "the field takes letters");
        Driver.Type(text);
        Driver.Tap("Decide");
        Driver.WaitUntil(() => !Life.IsAlive(input), "the writing is done");
    }

    /// <summary>
    /// Shows a template over the present screen, to look at something that needs a player's data before any page leads
    /// there.
    /// </summary>
    public SceneObject Put(string template)
    {
        var found = new WorkshopAssets(isSilent: true).FindTemplate(template)
            ?? throw new ArgumentException($"No template is called \"{template}\".");
        var shown = found.Copy(SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.TopPopup));
        shown.IsActive = true;
        Driver.Frames(2);
        return shown;
    }

    /// <summary>
    /// Saves a picture in "artifacts/pictures/", after dialogs have finished opening. The test fails if any text on it
    /// can't be read.
    /// </summary>
    public void Show(string name)
    {
        Driver.Wait(0.5f);
        Driver.TakePicture(SourceFolder.Picture(name));
        if (Driver.FindFaults() is { Count: > 0 } faults)
            throw new DriverException($"{name}.png can't be read well: {string.Join('\n', faults)}");
    }

    public void Dispose()
    {
        Log.Written -= CollectTrouble;
        Recorder?.Dispose();
        m_studio?.Dispose();
        Game.Dispose();
        if (m_ownFolder != null) Directory.Delete(m_ownFolder, recursive: true);
    }

    void NextFrame()
    {
        Game.Host.Frame();
        if (ExpectsTrouble) m_troubles.Clear();
        else if (m_troubles.TryDequeue(out var trouble)) throw new DriverException($"The game's log says: {trouble}");
    }

    static string? ReadSetting(string name) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

    void CollectTrouble(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning) m_troubles.Enqueue(text);
    }
}
