using System.Text;

namespace kvo.markup;

/// <summary>
/// Turns a long text into objects that are stacked on a page. Several lines become one label. A line that begins with
/// "{" becomes a picture or a link: <c>{"image":"summer.png"}</c>, <c>{"local_image":"UI/…"}</c>,
/// <c>{"link":"https://…","text":"here"}</c>.
/// </summary>
public sealed class GameObjectMarkupParser
{
    public sealed class JsonElement
    {
        /// <summary>A picture from the web: a whole address, or a file beside the news.</summary>
        public string image = "";

        /// <summary>A picture from the game's own content.</summary>
        public string local_image = "";
        public string link = "";
        public string text = "";
    }

    const string NewsImageFolder = "res/news/image/";

    /// <summary>The labels that are copied: one for plain lines, and one for links and marked-up text.</summary>
    public TextLabel? SourceText { get; set; }
    public TextLabel? SourceRichText { get; set; }
    public bool UseRichText { get; set; }

    public List<SceneObject> Parse(string? markup)
    {
        var made = new List<SceneObject>();
        var lines = new StringBuilder();
        var reader = new StringReader(markup ?? "");
        while (reader.ReadLine() is { } line)
        {
            if (!line.StartsWith('{'))
            {
                lines.Append(line).Append('\n');
                continue;
            }
            EndText();
            if (HandleJsonElement(line) is { } element) made.Add(element);
        }
        EndText();
        return made;

        void EndText()
        {
            if (HandleTextElement(lines.ToString()) is { } text) made.Add(text);
            lines.Clear();
        }
    }

    SceneObject? HandleTextElement(string text)
    {
        var source = UseRichText ? SourceRichText : SourceText;
        return text.Length == 0 || source == null ? null : CopyLabel(source, text);
    }

    SceneObject? HandleJsonElement(string line)
    {
        SceneObject? made = null;
        try
        {
            var element = JsonMapper.Read<JsonElement>(line);
            if (element.link.Length > 0) made = HandleLinkElement(element);
            else if (element.image.Length > 0) made = HandleWebImageElement(element);
            else if (element.local_image.Length > 0) made = HandleLocalImageElement(element);
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or InvalidOperationException)
        {
            Log.Error($"Faild to parse JsonElement. error={error.Message} text={line}");
        }
        return made;
    }

    static SceneObject HandleLocalImageElement(JsonElement element)
    {
        var image = NewObject("LocalImage").Add<ImageView>();
        image.Enabled = false;
        cImageUtl.LoadStockOfImageSprite(image, element.local_image, shown =>
        {
            if (shown.Sprite == null) return;

            shown.SetNativeSize();
            shown.Enabled = true;
        });
        return image.Object;
    }

    static SceneObject HandleWebImageElement(JsonElement element)
    {
        var address = element.image.StartsWith("http", StringComparison.Ordinal)
            ? element.image : ClientSettings.AssetHost + NewsImageFolder + element.image;
        var view = NewObject("WebImage").Add<TextureView>();
        WebPicture.Show(view, address, static shown => shown.SetNativeSize());
        return view.Object;
    }

    /// <summary>
    /// Creates a label with a link. The target comes from outside, so it is escaped, and only web and mail addresses
    /// can be opened.
    /// </summary>
    SceneObject HandleLinkElement(JsonElement element)
    {
        if (SourceRichText == null) throw new InvalidOperationException("A link needs a label for marked-up text.");

        var target = element.link.Replace("\"", "%22").Replace("<", "%3C").Replace(">", "%3E");
        var shown = element.text.Length > 0 ? element.text : element.link;
        var label = CopyLabel(SourceRichText, $"<u><link=\"{target}\">{shown}</link></u>");
        label.Get<TextLabel>()!.TakesTouches = true;
        label.Add<Hyperlink>();
        return label;
    }

    static SceneObject CopyLabel(TextLabel source, string text)
    {
        var label = source.Object.Copy();
        label.Get<TextLabel>()!.Text = text;
        label.IsActive = true;
        return label;
    }

    static SceneObject NewObject(string name)
    {
        var made = new SceneObject(name);
        made.Place.HasRect = true;
        return made;
    }
}
