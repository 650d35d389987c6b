/*
 * Collects what text lines say about an enemy or support unit and turns it into pictures and
 * moving figures. ReadPieces, ReadIcon and ReadMove fill the plan, and the other methods read it
 * through Pieces, Clips and the icon values. Pieces must be read before moves, because ReadKey
 * accepts just the piece names known by then. Draw is the base of the large picture, the cut-in
 * and the face icon, while the skeleton classes receive the whole plan.
 */
using kvo.content.art.colours;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>An enemy or a support unit: pieces from back to front, its place in a face icon, its clips.</summary>
public sealed class EnemyPlan(string name, ContentPlace place) : Design(name, place)
{
    /// <summary>The scale of the large picture, which is the battle figure enlarged.</summary>
    const float LargeScale = 2.5f;

    readonly List<EnemyPiece> m_pieces = [];
    readonly List<EnemyClip> m_clips = [];

    /// <summary>Whether this is a support unit. These are drawn in one piece and have no line with pieces.</summary>
    public bool IsSupport => m_pieces.Count == 0;

    /// <summary>
    /// The body of a support unit is made anew on each call and not stored, so that m_pieces stays
    /// empty and IsSupport stays true. Drawing and skeleton can thus treat both kinds alike.
    /// </summary>
    public IReadOnlyList<EnemyPiece> Pieces =>
        IsSupport ? [new EnemyPiece("body", $"support.{Name}", SKPoint.Empty, 0f, 1f)] : m_pieces;
    public IReadOnlyList<EnemyClip> Clips => m_clips;

    /// <summary>The ground point in a face icon of 160 x 160. The default suits most enemies that walk.</summary>
    public SKPoint IconPlace { get; private set; } = new(80f, 145f);
    public float IconScale { get; private set; } = 1.4f;

    public override IEnumerable<Layer> Draw(ArtLibrary art, float scale, float line)
    {
        var zoom = SKMatrix.CreateScale(scale, scale);
        // Dividing by the scale offsets the zoom, so that the line keeps its width in pixels:
        // DrawLarge passes 4 / (3 * 2.5) = 0.533, which the zoom of 2.5 brings back to 4 / 3.
        return Pieces.Select(piece =>
            new Layer(art[piece.Part], zoom.PreConcat(piece.Rest), ColorSet.Plain, line / (3f * scale)));
    }

    public override IEnumerable<Layer> DrawLarge(ArtLibrary art) => Draw(art, LargeScale, line: 4f);

    public override Sketch CutIn(ArtLibrary art)
    {
        // The layers are read twice, for the bounds and for the sketch. Without the list, Draw
        // would build them again each time.
        var layers = DrawLarge(art).ToList();
        var bounds = outlines.Outline.Join(layers.Select(layer => layer.Bounds));
        return new Sketch(CutInSize.Width, CutInSize.Height,
            new SKPoint(CutInSize.Width / 2f - bounds.MidX, CutInSize.Height / 2f - bounds.MidY), layers);
    }

    public override Sketch Face(ArtLibrary art, int size) => FaceIcon.OfEnemy(art, this, size);
    public override MovingFigure Animate(ArtLibrary art) => EnemySkeleton.Build(art, this);
    public override MovingFigure AnimateLarge(ArtLibrary art) => StandingSkeleton.Build(art, this);

    /// <summary>Reads the pieces, such as "foot -10,0; body 0,0; arm 25,-38 turned 12 scale -1".</summary>
    public void ReadPieces(string text)
    {
        foreach (var piece in text.Split(';'))
        {
            var words = piece.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // Counts by part, because a second foot is named foot2 but keeps the part of the
            // first. Three times "foot" gives foot, foot2 and foot3. The dot keeps "foot" from
            // matching a longer word with that ending.
            int like = m_pieces.Count(other => other.Part.EndsWith($".{words[0]}", StringComparison.Ordinal));
            m_pieces.Add(new EnemyPiece(
                like == 0 ? words[0] : $"{words[0]}{like + 1}", $"enemy.{Name}.{words[0]}", Measures.Point(words[1]),
                Number(words, "turned", 0f), Number(words, "scale", 1f)));
        }
    }

    public void ReadIcon(string[] words)
    {
        IconPlace = Measures.Point(words[2]);
        IconScale = Measures.Number(words[3]);
    }

    /// <summary>Reads a clip such as "walk 20 | 0 foot=24 foot2=-24 | 5 all=0,0,-4".</summary>
    public void ReadMove(string text)
    {
        var keys = text.Split('|', StringSplitOptions.TrimEntries);
        if (keys.Length < 2) throw new FormatException("moves nothing; expected frames behind it, as in | 0 all=5");

        var head = keys[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        m_clips.Add(new EnemyClip(head[0], Measures.Frame(head[1]), [.. keys.Skip(1).Select(ReadKey)]));
    }

    EnemyKey ReadKey(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var key = new EnemyKey(Measures.Frame(words[0]));
        // Words apply from left to right, so "size=1.2 grow=1" ends with Wide 1.2 and Grow 1.
        // Fixed words are tried before piece names, and "shot" or "gone" before numbers, which
        // would otherwise get these words to parse.
        foreach (var word in words.Skip(1))
            switch (word.Split('='))
            {
                case ["rest"]: break;
                case ["hurt"]: key.IsHurt = true; break;
                case ["puffs"]: key.HasPuffs = true; break;
                case ["loop"]: key.IsLoopStart = true; break;
                case ["wide", var value]: key.Wide = Measures.Number(value); break;
                case ["grow", var value]: key.Grow = Measures.Number(value); break;
                case ["size", var value]: key.Wide = key.Grow = Measures.Number(value); break;
                case ["fade", var value]: key.Fade = Measures.Number(value); break;
                case ["under", _]: key.IsUnderground = true; break;
                case ["tint", var value]: key.Veil = Palette.Check(value); break;
                case ["fx", var value]: key.Effect = value; break;
                case [var piece, "shot" or "gone"] when IsPiece(piece):
                    key.Moves.Add(piece, new PieceMove(0f, 0f, 0f, IsGone: true));
                    break;
                case [var piece, var value] when piece == "all" || IsPiece(piece):
                    key.Moves.Add(piece, ReadPieceMove(value));
                    break;
                default:
                    throw new FormatException($"\"{word}\" moves nothing of {Name}; "
                        + $"expected all, {string.Join(", ", m_pieces.Select(piece => piece.Name))}, "
                        + "or a word that the comment above names");
            }
        return key;
    }

    /// <summary>
    /// The body of a support unit is not in this list, so its clips can move it just with "all".
    /// </summary>
    bool IsPiece(string piece) => m_pieces.Exists(known => known.Name == piece);

    /// <summary>
    /// One number turns, three also shift: "24" becomes 24, 0, 0 and "0,0,-4" an angle of 0 with y
    /// at -4. Two numbers are refused.
    /// </summary>
    static PieceMove ReadPieceMove(string text) => Array.ConvertAll(text.Split(','), Measures.Number) switch
    {
        [var angle] => new PieceMove(angle, 0f, 0f),
        [var angle, var x, var y] => new PieceMove(angle, x, y),
        _ => throw new FormatException($"\"{text}\" is no move; expected an angle, or angle,x,y"),
    };

    /// <summary>
    /// Takes the word behind the given one: "arm 25,-38 turned 12" gives 12 for "turned" and the
    /// default for "scale". A keyword at the very end also yields the default.
    /// </summary>
    static float Number(string[] words, string after, float otherwise) =>
        words.SkipWhile(word => word != after).ElementAtOrDefault(1) is { } text ? Measures.Number(text) : otherwise;
}
