/*
 * Parses news text into scene objects and checks their names, order and label texts. Lines that
 * hold a JSON object become a picture or a link, and the lines between them are gathered into
 * plain texts. The parser is given two template objects, and a text part bears the name of its
 * template, so "plain" and "rich" tell which one was used.
 */
using kvo.engine.text;
using kvo.engine.ui;
using kvo.markup;

namespace kvo.client.tests.ui;

public sealed class NewsTextTests : UiTest
{
    const string Picture = "UI/News/summer.png";

    readonly GameObjectMarkupParser m_parser = new()
    {
        SourceText = new SceneObject("plain").Add<TextLabel>(),
        SourceRichText = new SceneObject("rich").Add<TextLabel>(),
    };

    [Fact]
    public void News_consist_of_texts_pictures_and_links()
    {
        StorePictures(Picture);
        var made = m_parser.Parse($$"""
            Summer
            is here!
            {"local_image":"{{Picture}}"}
            {"link":"https://example.com/?a=1","text":"More"}
            {"link":"https://example.com/","image":"x.png","local_image":"y.png"}
            Bye
            """);
        Assert.Equal(["plain", "LocalImage", "rich", "rich", "plain"], made.ConvertAll(static part => part.Name));
        Assert.Equal("Summer\nis here!\n", made[0].Get<TextLabel>()!.Text);
        Assert.Equal("<u><link=\"https://example.com/?a=1\">More</link></u>", made[2].Get<TextLabel>()!.Text);
        // Without a text field the address itself becomes the caption, and the image fields of
        // this link give no picture part.
        Assert.Equal("<u><link=\"https://example.com/\">https://example.com/</link></u>", made[3]
            .Get<TextLabel>()!.Text);
        Assert.Equal("Bye\n", made[4].Get<TextLabel>()!.Text);
        Frames(5);
        Assert.Equal((true, 4f), (made[1].Get<ImageView>()!.Enabled, made[1].Place.Rect.Width));
    }

    [Fact]
    public void The_address_of_a_link_is_escaped_and_broken_lines_are_ignored()
    {
        var made = m_parser.Parse("""
            {"link":"https://example.com/\"><size=900>","text":"x"}
            {"link":
            {"other":"field"}
            after
            """);
        // The first and the last line give parts. The unclosed object is reported once, and the
        // object with an unknown field adds no second report of that kind.
        Assert.Equal(["rich", "plain"], made.ConvertAll(static part => part.Name));
        Assert.StartsWith("<u><link=\"https://example.com/%22%3E%3Csize=900%3E\">", made[0].Get<TextLabel>()!.Text);
        Assert.Single(Complaints, static text => text.StartsWith("Faild to parse JsonElement."));
    }

    [Fact]
    public void Empty_news_have_no_parts() => Assert.Empty(m_parser.Parse(null));
}
