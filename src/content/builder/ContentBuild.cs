using System.Collections.Concurrent;
using System.Diagnostics;
using kvo.content.art;
using kvo.content.art.assets;
using kvo.content.films;
using kvo.content.sound;
using kvo.content.tables;
using kvo.content.tables.sheets;
using kvo.content.tables.stories;
using kvo.engine.bundles;
using kvo.engine.sound;
using kvo.engine.system;
using SkiaSharp;

namespace kvo.content.builder;

/// <summary>
/// Makes all that the game loads:
/// <list type="bullet">
/// <item>"host/": what the asset host serves, bundles with their list, news;</item>
/// <item>"builtin.bytes": what the program needs before any bundle;</item>
/// <item>"server.bytes": the tables that the server reads, some of which players never get.</item>
/// </list>
/// </summary>
public sealed class ContentBuild
{
    public const string HostFolder = "host";
    public const string BuiltInFile = "builtin.bytes";
    public const string ServerFile = "server.bytes";

    const string UpToDate = "Content is up to date.";

    /// <summary>The kinds of drawings that can be used in the news.</summary>
    static readonly string[] NewsDrawings = ["banner", "background", "login"];

    /// <summary>
    /// The highest effort of the pictures of one bundle: together they are less work than a piece of music.
    /// </summary>
    const int LongestPicture = 1000;

    /// <summary>
    /// The machine's memory for each bundle that is made at the same time. Music needs much of it, and the first start
    /// would end where there isn't enough.
    /// </summary>
    const long MemoryForBundle = 1L << 30;

    /// <summary>How many pictures could be drawn in the time in which one sound of a folder is made.</summary>
    static readonly Dictionary<string, int> PicturesForSound = new()
    {
        ["BGM"] = 130,
        ["SE"] = 7,
    };

    readonly BuildFolders m_folders;
    readonly ContentErrors m_errors = new();
    readonly AssetIndex m_index = new();
    readonly List<ContentFile> m_files = [];
    readonly BundleSet m_bundles = new();
    readonly ArtLibrary m_art;
    readonly SheetBook m_book;
    readonly Task<SoundBook> m_sounds;

    ContentBuild(BuildFolders folders)
    {
        m_folders = folders;
        // Sounds don't depend on anything else, so they are read at the same time.
        m_sounds = Task.Run(() => new SoundBook(Path.Combine(folders.Content, "sound")));
        m_art = ArtLibrary.Read(Path.Combine(folders.Content, "look"));
        m_book = GameTables.ReadSheets(folders.Content, m_art, m_errors);
    }

    /// <summary>Whether the built content exists and belongs to the current sources.</summary>
    public static bool IsUpToDate(BuildFolders folders) =>
        new OutputSeal(folders.Output, SourceDigest.Of(folders.Content)).IsWhole;

    /// <param name="progress">Called with the finished part of the work, on any thread.</param>
    /// <param name="isDamaged">Whether a damaged file was found, so that all files have to be checked.</param>
    /// <returns>A line about what was done.</returns>
    /// <exception cref="ContentException">Some content doesn't fit; it tells all faults at once.</exception>
    public static string Run(BuildFolders folders, Action<float>? progress = null, bool isDamaged = false)
    {
        var watch = Stopwatch.StartNew();
        Directory.CreateDirectory(folders.Output);
        string digest = SourceDigest.Of(folders.Content);
        var seal = new OutputSeal(folders.Output, digest);
        // Players need no right to write here as long as nothing has to be built.
        if (!isDamaged && seal.IsWhole) return UpToDate;

        using var gate = FolderLock.Enter(folders.Output);
        // Another process may have built the content while this one was waiting.
        if (!isDamaged && seal.IsWhole) return UpToDate;

        isDamaged |= seal.IsBroken;
        if (isDamaged) seal.Break();
        else seal.Remove();
        var (made, all) = new ContentBuild(folders).Make(progress, isDamaged);
        seal.Set();
        return $"Built content: {made} of {all} bundles were new, {watch.Elapsed.TotalSeconds:F1} s.";
    }

    /// <summary>
    /// Plans all files with their keys, in their bundles. No picture is drawn and no sound is made for that.
    /// </summary>
    internal static BundleSet Plan(BuildFolders folders)
    {
        var build = new ContentBuild(folders);
        build.Plan();
        return build.m_bundles;
    }

    void Plan()
    {
        AddPictures();
        AddTables();
        AddSounds();
        var templates = ReadTemplates();
        foreach (var file in m_files) m_bundles.Add(file, m_errors);
        foreach (var template in templates.All) m_bundles.Add(template, m_errors);
        foreach (var picture in templates.UsedKit) m_bundles.BuiltIn.Add(picture);
        m_errors.ThrowIfAny();
    }

    (int Made, int All) Make(Action<float>? progress, bool isDamaged)
    {
        Plan();
        var cache = new BuildCache(m_folders.Cache);
        int made = MakeBundles(cache, progress, isDamaged);
        new OutputWriter(m_folders.Output, cache, renewsAll: isDamaged).Write(m_bundles);
        WriteNews(cache);
        new FilmPages(m_art, m_sounds.Result, cache, m_errors).Write(m_folders.Content,
            Path.Combine(m_folders.Output, HostFolder, "res", "films"), name => FindSound(name, cache));
        m_errors.ThrowIfAny();
        cache.CleanUp();
        return (made, m_bundles.All.Count());
    }

    void AddPictures()
    {
        foreach (var (place, picture) in AssetPictures.List(m_folders.Content, m_art, m_book, m_errors))
            Add(ContentFile.Of(picture.Name, picture) with { Place = place });
    }

    void AddTables()
    {
        foreach (var asset in GameTables.Build(m_folders.Content, m_art, m_book, m_errors))
            Add(ContentFile.Of(asset.Path, asset.Data) with { Place = asset.Place });
        Add(KeepList.Read(m_folders.Content, m_errors));
    }

    void AddSounds()
    {
        var sounds = m_sounds.GetAwaiter().GetResult();
        var jobs = sounds.Jobs(SpeakersOf(m_book["units"].Rows), SpeakersOf(StoryPeople.Islanders(m_art, m_book)));
        // The jobs are sorted, with the longest work first.
        int effort = LongestPicture + jobs.Count;
        foreach (var job in jobs)
            Add(new ContentFile(job.Path, typeof(AudioClip), job.Key,
                bundle => bundle.AddSound(job.Path, job.Render()))
            {
                Place = job.Place,
                Effort = effort--,
                Pictures = PicturesForSound.GetValueOrDefault(job.Path[..job.Path.IndexOf('/')], 1),
            });

        List<(string Speaker, int Resource)> SpeakersOf(IEnumerable<SheetRow> people)
        {
            var speakers = new List<(string, int)>();
            foreach (var row in people)
                m_errors.Try(row.Place, () =>
                    speakers.Add((sounds.CheckSpeaker(row["recipe"]), row.Whole("resource"))));
            return speakers;
        }
    }

    TemplateBook ReadTemplates()
    {
        var templates = new TemplateBook(m_index, m_art, m_errors);
        foreach (var figure in AssetFigures.List(m_folders.Content, m_art, m_book, m_errors))
        {
            foreach (var file in FigureFiles.Of(figure.SkeletonPath, figure.Figure))
                Add(file with { Place = figure.Place });
            templates.Add(new TemplateText(figure.Path, figure.Place, figure.Template, IsMade: true));
        }
        foreach (var made in MapTemplates.Of(m_book).Concat(GachaTemplates.Of(m_book, m_errors))) templates.Add(made);
        templates.AddFolder(Path.Combine(m_folders.Content, "templates"));
        templates.ReadAll();
        return templates;
    }

    void Add(ContentFile file)
    {
        m_files.Add(file);
        m_index.Add(file);
    }

    int MakeBundles(BuildCache cache, Action<float>? progress, bool isDamaged)
    {
        var missing = m_bundles.All.AsParallel()
            .Where(bundle => !cache.Has(bundle.Key) || isDamaged && !cache.IsSound(bundle.Key)).ToList();
        missing = [.. missing.OrderByDescending(bundle => bundle.Effort)];
        int made = 0;
        float all = missing.Sum(bundle => bundle.Share);
        long room = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / MemoryForBundle;
        int atOnce = (int)Math.Clamp(room, 1, Environment.ProcessorCount);
        Parallel.ForEach(Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = atOnce }, bundle =>
        {
            cache.Add(bundle.Key, bundle.Make(cache));
            progress?.Invoke(Interlocked.Add(ref made, bundle.Share) / all);
        });
        return missing.Count;
    }

    /// <summary>Finds a sound by the name of its file.</summary>
    AudioClip? FindSound(string name, BuildCache cache)
    {
        string ending = $"/{name}.wav";
        foreach (var bundle in m_bundles.Hosted)
            if (bundle.Files.FirstOrDefault(file => file.Path.EndsWith(ending, StringComparison.Ordinal)) is { } file)
                return new AssetLibrary().Load(cache.Take(bundle.Key, () => bundle.Make(cache)))
                    .Load<AudioClip>(file.Path);
        return null;
    }

    void WriteNews(BuildCache cache)
    {
        const string file = "game/news.txt";
        string folder = Path.Combine(m_folders.Output, HostFolder, "res", "news");
        string text = File.ReadAllText(Path.Combine(m_folders.Content, file));
        AtomicFile.Write(Path.Combine(folder, "news.json"), NewsFile.Write(file, text, m_errors));
        var drawings = new ArtPictures(m_art);
        foreach (var (line, name, isInText) in NewsFile.Pictures(text))
        {
            if (NewsDrawings.Select(family => drawings.Find($"{family}.{name}{(isInText ? ".news" : "")}"))
                .FirstOrDefault(found => found != null)?.At(1f) is not { } drawing)
            {
                m_errors.Add(file, line, $"nothing is drawn as \"{name}\"");
                continue;
            }
            string key = $"png{drawing.Key}";
            if (!cache.Has(key)) cache.Add(key, drawing.Draw().Encode(SKEncodedImageFormat.Png));
            cache.Replace(key, Path.Combine(folder, "image", $"{name}.png"));
        }
    }
}
