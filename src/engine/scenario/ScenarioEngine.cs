using System.Collections;
using kvo.engine.scenario.steps;

namespace kvo.engine.scenario;

/// <summary>
/// Tells written scenes: characters that talk in front of a place, with music and sounds. Pass it the books with <see
/// cref="Load"/> and a label to start from; <see cref="Ended"/> is raised at the end of each scene. The stage and the
/// message show the scene, the sounds play it.
/// </summary>
public sealed class ScenarioEngine : Component
{
    /// <summary>
    /// How many seconds each line stays while scenes are skipped. That is enough to see who is there.
    /// </summary>
    const float SkippedLine = 0.06f;

    // How many seconds a text stays by itself: a constant time, and more for each letter.
    const float ReadingTime = 1.1f;
    const float ReadingTimeOfLetter = 0.055f;

    [Template] ScenarioStage m_stage = null!;
    [Template] ScenarioMessage m_message = null!;
    [Template] ScenarioSounds m_sounds = null!;

    List<ScenarioLine> m_lines = [];
    List<ScenarioBook> m_books = [];
    ScenarioFiles? m_files;
    Routine? m_telling;
    bool m_isRead;
    int m_savePoint;

    public ScenarioConfig Config { get; } = new();
    public ScenarioStage Stage => m_stage;
    public ScenarioMessage Message => m_message;
    public ScenarioSounds Sounds => m_sounds;
    public ScenarioCast Cast { get; private set; } = new();
    public ScenarioFiles Files => m_files!;

    /// <summary>All lines since the books were loaded. The list begins again with other books.</summary>
    public IReadOnlyList<ScenarioLine> Lines => m_lines;

    /// <summary>The scene that <see cref="StartGame"/> tells.</summary>
    public string StartLabel { get; set; } = "";

    /// <summary>The book of that scene; none when it isn't among the loaded ones.</summary>
    public ScenarioBook? Book => m_books.Find(book => book.label == StartLabel);

    /// <summary>The line of the scene that is being told. <see cref="StartGame"/> can continue there.</summary>
    public int Position { get; private set; }

    /// <summary>
    /// Whether readers can keep places at all. They can't while something waits for the end of the scene.
    /// </summary>
    public bool CanSave { get; set; } = true;

    public eScenarioSave SaveType => CanSave ? Book?.saveType ?? eScenarioSave.Default : eScenarioSave.Disable;

    /// <summary>The line at which a reader continues who keeps the place now.</summary>
    public int SavePosition => SaveType == eScenarioSave.SavePoint ? m_savePoint : Position;

    /// <summary>
    /// Whether the lines before the wanted one are applied to the stage, without being seen or heard.
    /// </summary>
    public bool IsResuming { get; private set; }

    /// <summary>Whether nothing waits for the reader.</summary>
    public bool IsHurrying => IsResuming || Config.IsSkip;

    /// <summary>Whether the files of a scene are being loaded.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>
    /// Whether the scene waits because a question lies over it, or because nobody can see it.
    /// </summary>
    public bool IsCovered { get; set; }

    /// <summary>Whether the reader looks at something else, such as the list of lines.</summary>
    public bool IsPaused
    {
        get => m_message.IsPaused || IsCovered;
        set => m_message.IsPaused = value;
    }

    /// <summary>Raised when a scene has been told to its end.</summary>
    public event Action? Ended;

    /// <summary>Raised when a text is complete, with whether it is a save point.</summary>
    public event Action<bool>? TextEnded;

    /// <summary>Sets the books. Calls back when there is nothing to tell.</summary>
    public void Load(ScenarioCast cast, IEnumerable<ScenarioBook> books, Func<ScenarioNeed, ScenarioFile> makeFile,
        Action onFailed)
    {
        Cast = cast;
        m_books = [.. books];
        m_files = new ScenarioFiles(this, makeFile);
        m_lines = [];
        m_sounds.Config = m_message.Config = Config;
        if (m_books.Count == 0) onFailed();
    }

    /// <summary>Releases all files.</summary>
    public void Unload()
    {
        m_telling?.Stop();
        m_files?.Clear();
    }

    /// <summary>Tells the scene of <see cref="StartLabel"/>.</summary>
    /// <param name="position">The line to go on with, as <see cref="Position"/> told it.</param>
    public void StartGame(int position = 0)
    {
        m_telling?.Stop();
        m_telling = StartRoutine(Tell(position));
    }

    /// <summary>Continues like a touch of the reader: first to the end of the text, then to the next one.</summary>
    public void Next()
    {
        if (Config.IsSkip) Config.IsSkip = false;
        else if (m_message.IsWriting) m_message.Complete();
        else m_isRead = true;
    }

    /// <summary>Waits, unless the reader is skipping.</summary>
    public IEnumerator Pause(float seconds)
    {
        for (float passed = 0f; passed < seconds && !IsHurrying;)
        {
            yield return null;
            if (!IsPaused) passed += Clock.UnscaledFrameTime;
        }
    }

    /// <summary>Shows a text and waits until it was read.</summary>
    public IEnumerator Say(ScenarioLine line, bool isSavePoint)
    {
        m_lines.Add(line);
        if (IsResuming) yield break;

        if (isSavePoint) m_savePoint = Position;

        m_message.Write(line);
        m_isRead = false;
        while (m_message.IsWriting && !Config.IsSkip) yield return null;

        m_message.Complete();
        TextEnded?.Invoke(isSavePoint);
        float left = ReadingTime + line.Text.Length * ReadingTimeOfLetter;
        while (!m_isRead && !Config.IsSkip && (IsPaused || left > 0f || !Config.IsAutoPage || m_sounds.IsSpeaking))
        {
            yield return null;
            if (Config.IsAutoPage && !IsPaused) left -= Clock.UnscaledFrameTime * Config.ReadingSpeed;
        }
        if (Config.IsSkip) yield return Wait.RealSeconds(SkippedLine);
        m_message.EndReading();
    }

    IEnumerator Tell(int position)
    {
        if (Book is { } book)
        {
            // If the scene has become shorter since then, it begins again.
            Position = m_savePoint = position < book.steps.Count ? position : 0;
            IsLoading = true;
            yield return m_files!.Load(book.steps.SelectMany(step => step.NeedsOf(Cast)));
            IsLoading = false;
            // The previous scene may have been left in its middle.
            m_sounds.EndScene();
            if (!book.steps.Exists(static step => step is PlaceStep)) m_stage.Empty();
            for (int i = 0; i < book.steps.Count; i++)
            {
                IsResuming = i < Position;
                if (!IsResuming) Position = i;
                yield return book.steps[i].Play(this);
            }
            m_message.Hide();
            m_sounds.EndScene();
        }
        else Log.Error($"No book holds the scene \"{StartLabel}\".");
        Ended?.Invoke();
    }
}
