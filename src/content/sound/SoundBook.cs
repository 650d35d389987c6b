/*
 * Reads the sheets and the number table, checks them against each other, and turns them into a
 * list of files to make. The constructor does all the reading. Faults gather in one shared list
 * and are thrown at its end, so a finished book has passed its checks. Jobs relies on that when it
 * looks up sounds by name, and gives each output path a key and a delegate that returns the bytes
 * of the file.
 */
using System.Security.Cryptography;
using System.Text;
using kvo.content.sound.calls;
using kvo.content.sound.effects;
using kvo.content.sound.music;
using kvo.content.sound.synthesis;
using kvo.engine.sound;

namespace kvo.content.sound;

/// <summary>All sounds of the game from the texts in the sound folder, and the files that are made of them.</summary>
public sealed class SoundBook
{
    const string ScoreFolder = "scores";

    /// <summary>The calls that belong to a mood in stories.</summary>
    static readonly HashSet<string> StoryCalls = ["happy", "surprise", "sad"];

    readonly Dictionary<string, Patch> m_patches = [];
    readonly Dictionary<string, Effect> m_effects = [];
    readonly Dictionary<string, Score> m_scores = [];
    readonly Dictionary<string, Speaker> m_speakers = [];
    readonly List<Call> m_calls = [];
    readonly ContentErrors m_errors = new();
    /// <summary>
    /// The source text of the synthesiser, which Key hashes in front of each sound's own text.
    /// </summary>
    readonly string m_code;

    /// <exception cref="ContentException">Something is wrong; it tells all faults at once.</exception>
    public SoundBook(string folder)
    {
        m_code = ReadCode(folder);
        Numbers = SoundNumber.Read(folder, m_errors);
        var sheets = new SheetReader(folder, m_errors);
        // This sheet goes first, so that its patches are already in m_patches when the lines of
        // effects and scores are given that dictionary.
        ReadPatchesAndEffects(sheets, "patches.txt");
        ReadPatchesAndEffects(sheets, "effects.txt");
        ReadCalls(sheets);
        foreach (var file in Directory.GetFiles(Path.Combine(folder, ScoreFolder), "*.txt")
            .Order(StringComparer.Ordinal))
            ReadScore(sheets, Path.Combine(ScoreFolder, Path.GetFileName(file)));
        // Needs the effects, calls and scores, so it runs after the last sheet. A sound that
        // couldn't be read is therefore reported twice: at its own line, and at its number as
        // missing.
        CheckNumbers();
        m_errors.ThrowIfAny();
    }

    public IReadOnlyList<SoundNumber> Numbers { get; }

    internal IReadOnlyDictionary<string, Effect> Effects => m_effects;
    internal IReadOnlyDictionary<string, Score> Scores => m_scores;
    internal IReadOnlyDictionary<string, Speaker> Speakers => m_speakers;
    internal IReadOnlyList<Call> Calls => m_calls;

    /// <summary>
    /// Lists all files, the longest work first. <paramref name="units"/> contains the speaker of each unit: a speaker
    /// of <c>voices.txt</c> and the unit's resource number. <paramref name="islanders"/> are heard only in stories.
    /// </summary>
    public List<SoundJob> Jobs(IEnumerable<(string Speaker, int Resource)> units,
        IEnumerable<(string Speaker, int Resource)>? islanders = null)
    {
        var loops = new List<SoundJob>();
        var rest = new List<SoundJob>();
        // Rows of the kind voice make no job here, because the files of calls come from the units
        // and islanders below.
        foreach (var number in Numbers)
            if (number.Kind == SoundNumber.Music) AddMusic(number, loops, rest);
            else if (number.Kind is SoundNumber.Effect or SoundNumber.Air) AddEffect(number, rest);
        foreach (var (speaker, resource) in units) AddCalls(speaker, resource, m_calls, rest);
        foreach (var (speaker, resource) in islanders ?? [])
            AddCalls(speaker, resource, m_calls.Where(static call => StoryCalls.Contains(call.Name)), rest);
        return [.. loops, .. rest];
    }

    /// <summary>Returns the name of a speaker if there is one.</summary>
    public string CheckSpeaker(string name) => m_speakers.ContainsKey(name)
        ? name : throw new FormatException($"voices.txt has no speaker \"{name}\"");

    void AddMusic(SoundNumber number, List<SoundJob> loops, List<SoundJob> rest)
    {
        // The lookup can't miss, because CheckNumbers refuses a book in which a music row names an
        // unknown score.
        var score = m_scores[number.Sound];
        // The second argument equals the number of jobs below that call Write on this music: two
        // with an intro, otherwise one. Keep them in step.
        var music = new SharedMusic(score, number.Intro > 0 ? 2 : 1);
        var key = Key(score.Text);
        loops.Add(new SoundJob(number.Place, MusicPath(number.Number), key, () => music.Write(static music =>
            WaveFile.Write(music.Loop, start: music.FirstBar))));
        // An intro and its loop wait for the same music, so all intros come after the loops.
        if (number.Intro > 0)
            rest.Add(new SoundJob(number.Place, MusicPath(number.Intro), key,
                () => music.Write(static music => WaveFile.Write(music.Intro))));
    }

    void AddEffect(SoundNumber number, List<SoundJob> jobs)
    {
        var effect = m_effects[number.Sound];
        // The place is the effect's own line, not its row in the table. Number 120 gives
        // SE/se_120/se_120.wav.
        jobs.Add(new SoundJob(effect.Place, $"SE/se_{number.Number}/se_{number.Number}.wav", Key(effect.Text),
            () => WaveFile.Write(EffectMaker.Make(effect))));
    }

    void AddCalls(string speakerName, int resource, IEnumerable<Call> calls, List<SoundJob> jobs)
    {
        // CheckSpeaker comes first, so that an unknown name ends in a message about the sheet and
        // not in a bare lookup failure.
        var speaker = m_speakers[CheckSpeaker(speakerName)];
        // The key joins both texts: a changed speaker line renews all calls of that speaker, and a
        // changed call line renews that call for each speaker. Resource 100 and call 7 end in
        // 100_007.wav.
        foreach (var call in calls)
            jobs.Add(new SoundJob(call.Place,
                $"Voice/ch_{resource}_General_Basic_{resource}_{call.Number:D3}/{resource}_{call.Number:D3}.wav",
                Key(speaker.Text + call.Text), () => WaveFile.Write(CallMaker.Make(speaker, call), channels: 1)));
    }

    static string MusicPath(int number) => $"BGM/bgm_{number}/bgm_{number}.wav";

    /// <summary>
    /// Keeps the first 32 hex digits of the hash, which are 128 of its 256 bits.
    /// </summary>
    string Key(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(m_code + text)))[..32];

    /// <summary>
    /// Reads the code of the synthesiser, which lies beside its texts. When it changes, all sounds are made again.
    /// </summary>
    static string ReadCode(string folder) =>
        string.Concat(Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(File.ReadAllText));

    void ReadPatchesAndEffects(SheetReader sheets, string file)
    {
        // These two live longer than a line. The delegate below runs once per line and finds here
        // which patch or effect is being described.
        Patch? patch = null;
        Effect? effect = null;
        sheets.Read(file, (place, words) =>
        {
            if (words.Line.StartsWith("patch ", StringComparison.Ordinal))
            {
                words.Next("patch");
                patch = Patch.Parse(words);
                // Without this, the lines below the new patch would go to the effect before it,
                // since the last branches ask for an effect first.
                effect = null;
                // The variable is already set when a duplicate is refused, so the lines that
                // follow go to the new object and leave the first patch unchanged.
                if (!m_patches.TryAdd(patch.Name, patch))
                    throw new FormatException($"there are two patches {patch.Name}");
            }
            else if (words.Line.StartsWith("effect ", StringComparison.Ordinal))
            {
                words.Next("effect");
                effect = Effect.Parse(place, words);
                if (!m_effects.TryAdd(effect.Name, effect))
                    throw new FormatException($"there are two effects {effect.Name}");
            }
            else if (effect != null) effect.Add(words, m_patches);
            else (patch ?? throw new FormatException("expected a patch or an effect")).Add(words);
        });
    }

    /// <summary>
    /// Speakers and calls may come in any order, since neither looks up the other while being read.
    /// They meet only in AddCalls.
    /// </summary>
    void ReadCalls(SheetReader sheets) => sheets.Read("voices.txt", (place, words) =>
    {
        switch (words.Next("speaker or call"))
        {
            case "speaker":
                var speaker = Speaker.Parse(words);
                if (!m_speakers.TryAdd(speaker.Name, speaker))
                    throw new FormatException($"there are two speakers {speaker.Name}");
                break;
            case "call":
                m_calls.Add(Call.Parse(place, words));
                break;
            case var other:
                throw Words.Unknown(other, "speaker or call");
        }
    });

    void ReadScore(SheetReader sheets, string file)
    {
        var score = new Score();
        // Comparing counts limits the test to this file: faults in earlier sheets don't keep this
        // score from being checked.
        int before = m_errors.Count;
        sheets.Read(file, (place, words) => score.Add(place, words, m_patches));
        // A part that can't be read would make all its notes look wrong.
        if (m_errors.Count == before) score.Check(new ContentPlace($"sound/{file}", 1), m_errors);
        m_scores[score.Name] = score;
    }

    void CheckNumbers()
    {
        foreach (var number in Numbers)
        {
            // Music needs only a score of that name, but an effect or a call must also carry the
            // number of the row. Kinds not named here pass unchecked.
            bool isKnown = number.Kind switch
            {
                SoundNumber.Music => m_scores.ContainsKey(number.Sound),
                SoundNumber.Effect or SoundNumber.Air =>
                    m_effects.TryGetValue(number.Sound, out var effect) && effect.Number == number.Number,
                SoundNumber.Voice => m_calls.Exists(call => call.Name == number.Sound && call.Number == number.Number),
                _ => true,
            };
            if (!isKnown)
                m_errors.Add(number.Place, $"{number.Number} plays {number.Kind} {number.Sound}, "
                    + "which isn't there or has another number");
        }
        // Now the other way round: Jobs starts from the rows, so an effect whose number has no row
        // would get no file.
        var numbers = Numbers.Select(number => number.Number).ToHashSet();
        foreach (var effect in m_effects.Values)
        {
            if (!numbers.Contains(effect.Number))
                m_errors.Add(effect.Place, $"numbers.tsv has no line {effect.Number} for the effect {effect.Name}");
            if (effect.Notes.Count == 0) m_errors.Add(effect.Place, $"the effect {effect.Name} has no notes");
        }
    }
}
