/*
 * Reads the line of an object word by word and later applies it to the object made from it.
 * TryRead fills the head, where null or an empty list means that the line didn't say so; Place
 * then changes just what was named, with defaults for new objects. Templates measure downwards
 * from the upper left corner, while placements measure upwards from the lower left, so PlaceRect
 * and CornerOf convert between the two.
 */
using System.Globalization;

namespace kvo.engine.templates;

/// <summary>
/// The line of an object: <c>Name = part 272x64 at 344,272 anchor right bottom off tag X</c>.
/// Places count from the upper left corner of the parent, to the upper left corner of the object.
/// </summary>
sealed class ObjectHead
{
    public string Name { get; private set; } = "";
    public string? Part { get; private set; }
    /// <summary>
    /// True when the line begins with "&gt;". Such an object keeps its rectangle and anchors unless
    /// the line names new ones.
    /// </summary>
    public bool IsExisting { get; private set; }

    /// <summary>
    /// Two flags, because a line with neither word leaves the active state alone. If both are
    /// given, "on" wins, since Place applies it last.
    /// </summary>
    bool m_isOff;
    bool m_isOn;
    string? m_tag;
    Vector2? m_size;
    Vector2? m_at;
    float? m_depth;
    Vector3? m_world;
    Vector2? m_pivot;
    Vector3? m_angles;
    Vector3? m_scale;
    readonly List<string> m_anchors = [];

    /// <summary>
    /// The text needs at least one word, because Peek throws on an empty queue. After a failure the
    /// head may be partly filled and shouldn't be placed.
    /// </summary>
    public static bool TryRead(string text, out ObjectHead head, out string fault)
    {
        head = new ObjectHead();
        fault = "";
        var words = new Queue<string>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        head.IsExisting = words.Peek() == ">";
        if (head.IsExisting) words.Dequeue();
        if (!words.TryDequeue(out var name) || name == "+")
        {
            fault = "has no name";
            return false;
        }
        head.Name = name;
        // The "=" has to stand between spaces; "Name=part" is one word and would be the name.
        if (words.TryPeek(out var next) && next == "=")
        {
            words.Dequeue();
            if (!words.TryDequeue(out var part))
            {
                fault = "names no part behind \"=\"";
                return false;
            }
            head.Part = part;
        }
        // Take removes a word's values from the queue as well, so for "at 3" the report names
        // "at", whose value is incomplete.
        while (words.TryDequeue(out var word))
            if (!head.Take(word, words))
            {
                fault =
                    $"\"{word}\" says nothing about an object; "
                    + "expected a size, at, world, anchor, pivot, depth, angle, scale, tag, on or off";
                return false;
            }
        return true;
    }

    /// <summary>
    /// The placement needs a parent if the line gives a size, a position or anchors, because these
    /// are worked out from the parent's size.
    /// </summary>
    public void Place(SceneObject made, bool isTop)
    {
        if (m_isOff) made.IsActive = false;
        if (m_isOn) made.IsActive = true;
        if (m_tag != null) made.Tag = m_tag;
        var place = made.Place;
        if (m_angles is { } angles) place.LocalAngles = angles;
        if (m_scale is { } scale) place.LocalScale = scale;
        // A position in the world excludes a rectangle, so size, at, anchor, pivot and depth have
        // no effect beside it.
        if (m_world is { } world)
        {
            place.HasRect = false;
            place.LocalPosition = world;
            return;
        }
        bool namesPlace = m_size != null || m_at != null || m_anchors.Count > 0;
        // Objects in the world stay there until a line gives them a rectangle.
        if (!IsExisting || namesPlace) place.HasRect = true;
        // The pivot goes first, because PlaceRect reckons with it.
        if (m_pivot is { } pivot) place.Pivot = pivot;
        if (namesPlace) PlaceRect(place, isTop);
        else if (!IsExisting && Part == null) place.Stretch();
        // Depth comes last and changes Z alone, so X and Y stay as the rectangle has set them.
        if (m_depth is { } depth) place.LocalPosition = place.LocalPosition with { Z = depth };
    }

    /// <summary>
    /// In a parent of 1000x600, a new object "200x100 at 50,40" with its pivot in the middle has
    /// its lower left corner at 50,460. Its anchor is the upper left corner 0,1, so the anchored
    /// position is 50+100-0, 460+50-600, which is 150,-90.
    /// </summary>
    void PlaceRect(Placement place, bool isTop)
    {
        var parent = place.Parent!.Size;
        var size = m_size ?? place.Size;
        // A part keeps its place until the line names another one.
        var at = m_at ?? (isTop && m_size != null ? (parent - size) * 0.5f : CornerOf(place, parent));
        var corner = new Vector2(at.X, parent.Y - at.Y - size.Y);
        // Size and position are read above, before the anchors change, because the present size
        // depends on them.
        if (m_anchors.Count > 0 || !IsExisting) SetAnchors(place, isTop);
        // Between anchors at left and right, a width of 200 in a parent of 1000 is stored as -800.
        place.SizeDelta = size - parent * (place.AnchorMax - place.AnchorMin);
        var anchor = place.AnchorMin + (place.AnchorMax - place.AnchorMin) * place.Pivot;
        place.AnchoredPosition = corner + place.Pivot * size - anchor * parent;
    }

    /// <summary>
    /// Gives the present upper left corner as a template would write it, or 0,0 if the parent has
    /// no rectangle. LocalPosition counts from the parent's pivot, so that pivot's distance from
    /// the lower left corner is added before Y is turned round.
    /// </summary>
    static Vector2 CornerOf(Placement place, Vector2 parent)
    {
        if (place.Parent is not { HasRect: true } above) return default;

        var corner = new Vector2(place.LocalPosition.X, place.LocalPosition.Y) + place.Rect.Min + above.Pivot * parent;
        return new Vector2(corner.X, parent.Y - corner.Y - place.Size.Y);
    }

    void SetAnchors(Placement place, bool isTop)
    {
        bool left = m_anchors.Contains("left");
        bool right = m_anchors.Contains("right");
        bool top = m_anchors.Contains("top");
        bool bottom = m_anchors.Contains("bottom");
        if (m_anchors.Contains("all")) left = right = top = bottom = true;
        // "center" sets none of the four sides but makes the list non-empty, so both axes fall
        // back to the middle. "anchor right" is thus centred vertically, and no anchor at all
        // means upper left, except for the top object.
        bool isCentred = isTop || m_anchors.Count > 0;
        var (minX, maxX) = Ends(left, right, isCentred ? 0.5f : 0f);
        var (minY, maxY) = Ends(bottom, top, isCentred ? 0.5f : 1f);
        place.AnchorMin = new Vector2(minX, minY);
        place.AnchorMax = new Vector2(maxX, maxY);
    }

    static (float Min, float Max) Ends(bool low, bool high, float usual) =>
        low && high ? (0f, 1f) : low ? (0f, 0f) : high ? (1f, 1f) : (usual, usual);

    /// <summary>
    /// False means an unknown word or a value that is missing or malformed.
    /// </summary>
    bool Take(string word, Queue<string> words)
    {
        switch (word)
        {
            case "off": m_isOff = true; return true;
            case "on": m_isOn = true; return true;
            case "tag": return words.TryDequeue(out m_tag);
            case "at": return Numbers(words, 2, numbers => m_at = new Vector2(numbers[0], numbers[1]));
            case "depth": return Numbers(words, 1, numbers => m_depth = numbers[0]);
            case "world":
                return Numbers(words, 3, numbers => m_world = new Vector3(numbers[0], numbers[1], numbers[2]));
            case "pivot": return Numbers(words, 2, numbers => m_pivot = new Vector2(numbers[0], numbers[1]));
            case "angle": return Numbers(words, 1, numbers => m_angles = new Vector3(0f, 0f, numbers[0]));
            case "scale":
                // One number serves both axes: "scale 2" gives 2,2,1 and "scale 2,3" gives 2,3,1.
                return Numbers(words, 2, numbers => m_scale = new Vector3(numbers[0], numbers[^1], 1f), atLeast: 1);
            case "anchor":
                while (words.TryPeek(out var side)
                    && side is "left" or "right" or "top" or "bottom" or "center" or "all")
                    m_anchors.Add(words.Dequeue());
                return m_anchors.Count > 0;
        }
        // A size such as "272x64" has no keyword, so it is tried last. A word without "x", or with
        // "x" in front, is refused.
        int cross = word.IndexOf('x');
        if (cross <= 0 || !Number(word[..cross], out float width) || !Number(word[(cross + 1)..], out float height))
            return false;

        m_size = new Vector2(width, height);
        return true;
    }

    /// <summary>
    /// Numbers form one word without spaces: "344, 272" fails at the empty part behind the comma.
    /// With atLeast at 0 the count must match exactly, and take runs only after all checks.
    /// </summary>
    static bool Numbers(Queue<string> words, int count, Action<float[]> take, int atLeast = 0)
    {
        if (!words.TryDequeue(out var text)) return false;

        var parts = text.Split(',');
        var numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!Number(parts[i], out numbers[i])) return false;
        if (numbers.Length > count || numbers.Length < (atLeast == 0 ? count : atLeast)) return false;

        take(numbers);
        return true;
    }

    static bool Number(string text, out float number) => float.TryParse(text, NumberStyles.Float, null, out number);
}
