using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;
using kvo.content.art;
using kvo.content.art.pictures;
using kvo.content.builder;
using kvo.content.sound;
using kvo.content.sound.music;
using kvo.engine.sound;
using kvo.engine.system;
using SkiaSharp;

namespace kvo.content.films;

/// <summary>
/// Creates a page for each film, to be shown in the player's browser. The page contains its pictures and its music, so
/// that it also plays after the game was closed.
/// </summary>
sealed class FilmPages(ArtLibrary art, SoundBook sounds, BuildCache cache, ContentErrors errors)
{
    const string FilmFile = "game/films.txt";
    const int Quality = 85;

    /// <summary>Words have a fixed size, whatever the size of the picture beside them.</summary>
    const int TitleSize = 84, WordSize = 40;

    /// <summary>The placeholder for the film in the page's code.</summary>
    const string Place = "{FILM}";

    static readonly string Page = ReadPage();

    readonly ArtPictures m_drawings = new(art);

    /// <summary>
    /// The finished pictures by their keys. Films are created at the same time and share many of them.
    /// </summary>
    readonly ConcurrentDictionary<string, Lazy<byte[]>> m_files = [];

    /// <param name="music">Returns a piece of music by its name.</param>
    public void Write(string content, string folder, Func<string, AudioClip?> music)
    {
        var films = new FilmReader(FilmFile, errors).Read(File.ReadAllText(Path.Combine(content, FilmFile)));
        Parallel.ForEach(films, film => errors.Try(film.Place, () =>
        {
            if (Describe(film, music) is not { } data) return;

            string page = Page.Replace(Place, JsonSerializer.Serialize(data), StringComparison.Ordinal);
            AtomicFile.Write(Path.Combine(folder, $"{film.Name}.html"), Encoding.UTF8.GetBytes(page));
        }));
    }

    /// <summary>Creates the data for the page: the film in seconds, with all its pictures and its music.</summary>
    object? Describe(Film film, Func<string, AudioClip?> music)
    {
        var number = sounds.Numbers.FirstOrDefault(number => number.StoryName == film.Music);
        if (number == null || music($"bgm_{number.Number}") is not { } piece)
        {
            errors.Add(film.Place, $"no music has the story name \"{film.Music}\"");
            return null;
        }
        var score = sounds.Scores[number.Sound];
        double beat = 60.0 / score.BeatsPerMinute;
        var pictures = new PictureList();
        return new
        {
            title = film.Title,
            heading = pictures.Add(Draw(film.Place, $"word.{TitleSize}.{film.Title}")),
            beat,
            shots = film.Shots.ConvertAll(shot => Describe(shot, score, beat, pictures)),
            pictures = pictures.Addresses,
            sound = Convert.ToBase64String(Cut(piece, film, score)),
        };
    }

    object Describe(Shot shot, Score score, double beat, PictureList pictures) => new
    {
        length = shot.Bars * score.Beats * beat,
        background = pictures.Add(Draw(shot.Place, shot.Background)),
        way = Way(shot.From, shot.To),
        players = shot.Players.ConvertAll(player => Describe(player, beat, pictures)),
        words = shot.Words.ConvertAll(text => pictures.Add(Draw(shot.Place, $"word.{WordSize}.{text}"))),
    };

    object Describe(Player player, double beat, PictureList pictures)
    {
        float[] way = Way(player.From, player.To);
        double at = player.Beat * beat;
        if (player.Role is not ("walk" or "attack" or "win"))
        {
            string name = player.Role == "title" ? $"word.{TitleSize}.{player.Name}" : player.Name;
            return new
            {
                role = player.Role, way, at, mirrored = player.IsMirrored,
                picture = pictures.Add(Draw(player.Place, name))
            };
        }
        if (art.FindDesign(player.Name) is not Recipe recipe)
        {
            errors.Add(player.Place, $"nobody in recipes.txt is called \"{player.Name}\"");
            return new { role = player.Role };
        }
        var figure = FilmFigure.Of(art, recipe, player.Role);
        float density = Math.Max(player.From.Scale, player.To.Scale) * PictureJob.Sharp;
        var moments = figure.Moments.Select(parts => parts.Select(Describe).ToList()).ToList();
        return new
        {
            role = "move", way, at, mirrored = player.IsMirrored, loop = figure.Loop,
            pace = FilmFigure.PerSecond, moments
        };

        object[] Describe(Layer part)
        {
            var sketch = Sketch.Around([part with { Place = SKMatrix.Identity }]);
            var place = part.Place;
            return
            [
                pictures.Add(Draw(new PictureJob(part.Part.Name, sketch, density))),
                .. new[] { place.ScaleX, place.SkewY, place.SkewX, place.ScaleY, place.TransX, place.TransY }
                    .Select(value => (object)Math.Round(value, 3)),
            ];
        }
    }

    static float[] Way(Spot from, Spot to) => [from.X, from.Y, from.Scale, to.X, to.Y, to.Scale];

    /// <summary>Cuts the necessary part out of a piece of music. If the piece is shorter, it is repeated.</summary>
    static byte[] Cut(AudioClip piece, Film film, Score score)
    {
        var samples = piece.Samples;
        short[] heard = new short[score.ToSamples(film.Shots.Sum(shot => shot.Bars) * score.Beats) * 2];
        int from = (int)MathF.Round(piece.Start * piece.Rate) * 2;
        for (int at = 0; at < heard.Length; at++) heard[at] = samples[(from + at) % samples.Length];
        return SmallSound.Pack(heard);
    }

    Drawn? Draw(ContentPlace place, string name)
    {
        if (m_drawings.Find(name) is { } picture) return Draw(picture);

        errors.Add(place, $"nothing is drawn as \"{name}\"");
        return null;
    }

    Drawn Draw(PictureJob picture) => new(
        m_files.GetOrAdd($"webp{Quality}{picture.Key}",
            key => new(() => cache.Take(key, () => picture.Draw().Encode(SKEncodedImageFormat.Webp, Quality)))).Value,
        picture.Width / picture.Density, picture.Height / picture.Density, picture.Pivot.X, 1f - picture.Pivot.Y);

    static string ReadPage()
    {
        using var stream = typeof(FilmPages).Assembly.GetManifestResourceStream("film.html")!;
        return new StreamReader(stream).ReadToEnd();
    }

    /// <param name="Width">The size in units of the screen. The pivot is measured from the upper left corner.</param>
    sealed record Drawn(byte[] File, float Width, float Height, float PivotX, float PivotY);

    /// <summary>The pictures of a film, without duplicates.</summary>
    sealed class PictureList
    {
        readonly Dictionary<string, int> m_places = [];

        public List<object> Addresses { get; } = [];

        /// <returns>The index in the list; -1 for null.</returns>
        public int Add(Drawn? picture)
        {
            if (picture == null) return -1;

            string address = $"data:image/webp;base64,{Convert.ToBase64String(picture.File)}";
            if (m_places.TryGetValue(address, out int known)) return known;

            Addresses.Add(new
            {
                address, width = picture.Width, height = picture.Height, x = picture.PivotX,
                y = picture.PivotY
            });
            return m_places[address] = Addresses.Count - 1;
        }
    }
}
