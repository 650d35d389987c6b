namespace kvo.client.battle;

/// <summary>The numbers and words that rise from enemies and sink beside the player's units.</summary>
sealed class FlyTexts(BattleViews views) : ReusedViews<string, FlyTexts.Shown>
{
    internal sealed class Shown(MultiDrawObject drawing, string path, TextLabel? label) : IReusedView
    {
        public string Text { get; set; } = "";
        public MultiDrawObject Drawing => drawing;
        public string Path => path;
        public TextLabel? Label => label;

        /// <summary>How far above its place the text begins, which differs between words and numbers.</summary>
        public float Lift { get; } = (label?.Place.Position.Y ?? 0f) - drawing.Place.Position.Y;

        /// <summary>
        /// The height that the text takes up. A sinking one keeps that of its beginning, because a later text sinks
        /// just as far, and would sink into it.
        /// </summary>
        public float Height => label == null ? Place.Y : MathF.Max(Place.Y + Lift, label.Place.Position.Y);

        /// <summary>Where the text began.</summary>
        public Vector2 Place { get; set; }

        /// <summary>Where it would have begun if it had had to avoid no other text.</summary>
        public Vector2 Origin { get; set; }
        public float Width { get; set; }
        public long Step { get; set; }

        public bool Update() => !drawing.IsOver;
        public void End() => drawing.Show(false);
    }

    /// <summary>Later texts lie in front of earlier ones. After this many the depth begins anew.</summary>
    const int Depths = 1000;

    /// <summary>After this many steps a word begins to fade.</summary>
    const int LegibleSteps = 24;

    /// <summary>How many texts one may have to avoid before it covers another.</summary>
    const int MostLines = 6;

    // The height of a line, in field units.
    const float LineHeight = 0.28f;

    /// <summary>How far above each other the fighters of a crowd may be that shares a word.</summary>
    const float CrowdHeight = 1.12f;

    const string Folder = "Battle/";

    static readonly string[] Sizes = ["S", "M", "L"];

    /// <summary>The direction of the texts: up for enemies, down for the player's units.</summary>
    static readonly string[] Directions = ["Up", "Down"];

    // These paths are made once, because blows and buffs come all the time.
    static readonly string[][] DamagePaths = NumberPaths("Damage");
    static readonly string[][] HealPaths = NumberPaths("Heal");
    static readonly string[][] BuffPaths =
        [.. Directions.Select(static direction => Enumerable.Range(0, 3).Select(kind =>
            $"{Folder}Btl_FlyText/Btl_FlyText_{direction}_Add_{kind}.prefab").ToArray())];
    static readonly Dictionary<CharacterStatus.Type, string> StatusPaths =
        Enum.GetValues<CharacterStatus.Type>().ToDictionary(
            static status => status, static status => $"{Folder}Btl_Status/Btl_Status_{status}.prefab");

    readonly SceneObject m_canvas = views.CreateCanvas("FlyText", SortLayer.Type.FlyText);
    readonly Dictionary<eMessage, string> m_words = [];
    int m_count;

    public static IEnumerable<string> CommonPaths =>
    [
        .. DamagePaths.Concat(HealPaths).Concat(BuffPaths).SelectMany(static paths => paths),
        .. StatusPaths.Where(static word => CharacterStatus.IsUseFlyText(word.Key)).Select(static word => word.Value),
    ];

    /// <summary>Shows a number: large when attributes have increased it, small when they have reduced it.</summary>
    public static void AddNumber(FighterView on, int value, bool isHealing, CharacterType.AttributeResult attributes)
    {
        int size = attributes switch
        {
            CharacterType.AttributeResult.Advantage => 2,
            CharacterType.AttributeResult.Disadvantage => 0,
            _ => 1,
        };
        on.Texts.Add((isHealing ? HealPaths : DamagePaths)[DirectionOf(on)][size], NumberTexts.Of(value));
    }

    public void AddBuff(FighterView on, BuffTextData text)
    {
        if (!m_words.TryGetValue(text.Message, out var word))
            m_words[text.Message] = word = cMessageExpand.GetText(text.Message);
        on.Texts.Add(BuffPaths[DirectionOf(on)][text.IsGood ? 1 : 2], word);
    }

    public static void AddMessage(FighterView on, string message) => on.Texts.Add(BuffPaths[1][0], message);

    /// <summary>Shows a condition. Its word is part of the template.</summary>
    public static void AddStatus(FighterView on, CharacterStatus.Type status) => on.Texts.Add(StatusPaths[status], "");

    public void Show(string path, string text, FighterView on)
    {
        var place = on.Place + on.Floating + on.TextOffset;
        if (IsShownNear(path, text, place) || Add(path) is not { } shown) return;

        shown.Text = text;
        if (text != "") shown.Label?.Text = text;
        m_count = (m_count + 1) % Depths;
        shown.Width = (shown.Label?.TextSize.X ?? 0f) / Sprite.PixelsPerUnit;
        shown.Origin = place;
        shown.Place = FindPlace(shown);
        shown.Step = Clock.Step;
        shown.Drawing.Place.LocalPosition = new Vector3(shown.Place, -m_count / (float)Depths);
        shown.Drawing.Play();
    }

    protected override Shown? Create(string path) =>
        views.Store.Copy(path, m_canvas) is { } drawing ? new(drawing, path, FindLabel(drawing.Object)) : null;

    /// <summary>
    /// Whether the same word is already shown there: a word that concerns a whole crowd is shown once. Numbers differ,
    /// so each of them is shown.
    /// </summary>
    bool IsShownNear(string path, string text, Vector2 place)
    {
        if (text.AsSpan().ContainsAnyInRange('0', '9')) return false;

        foreach (var shown in All)
            if (Clock.Step - shown.Step < LegibleSteps && shown.Path == path && shown.Text == text
                && MathF.Abs(shown.Origin.X - place.X) < shown.Width
                && MathF.Abs(shown.Origin.Y - place.Y) < CrowdHeight) return true;
        return false;
    }

    /// <summary>
    /// Finds a free place for a text. It begins above each one that it would cover, as texts over a crowd, or a word
    /// and the numbers over one fighter, would hide each other.
    /// </summary>
    Vector2 FindPlace(Shown text)
    {
        var place = text.Origin;
        for (int line = 0; line < MostLines && FindCovered(text, place.Y + text.Lift) is { } covered; line++)
            place.Y = covered.Height + LineHeight - text.Lift;
        return place;
    }

    Shown? FindCovered(Shown by, float height)
    {
        // Slightly less than a line, because lines that only touch don't overlap. Two numbers that touch beside each
        // other would look like a single large one.
        foreach (var shown in All)
            if (shown != by && MathF.Abs(shown.Place.X - by.Origin.X) < (shown.Width + by.Width) * 0.54f
                && MathF.Abs(shown.Height - height) < LineHeight * 0.99f) return shown;
        return null;
    }

    static TextLabel? FindLabel(SceneObject text) =>
        text.Find<TextLabel>("Number") ?? text.Find<TextLabel>("Control/Number") ?? text.Find<TextLabel>("FlyText")
            ?? text.Find<TextLabel>("Control/Word");

    static int DirectionOf(FighterView on) => on.IsEnemy ? 0 : 1;

    static string[][] NumberPaths(string kind) =>
    [
        .. Directions.Select(direction =>
            Sizes.Select(size => $"{Folder}Btl_{kind}/Btl_{kind}_{size}_{direction}.prefab").ToArray()),
    ];
}
