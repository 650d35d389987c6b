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
    public void Lines_become_labels_and_pictures_and_links_stand_between_them()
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
        Assert.Equal("<u><link=\"https://example.com/\">https://example.com/</link></u>", made[3]
            .Get<TextLabel>()!.Text);
        Assert.Equal("Bye\n", made[4].Get<TextLabel>()!.Text);
        for (int i = 0; i < 5; i++) Host.Frame();
        Assert.Equal((true, 4f), (made[1].Get<ImageView>()!.Enabled, made[1].Place.Rect.Width));
    }

    [Fact]
    public void A_target_cannot_end_its_mark_and_a_broken_line_is_left_out()
    {
        var made = m_parser.Parse("""
            {"link":"https://example.com/\"><size=900>","text":"x"}
            {"link":
            {"other":"field"}
            after
            """);
        Assert.Equal(["rich", "plain"], made.ConvertAll(static part => part.Name));
        Assert.StartsWith("<u><link=\"https://example.com/%22%3E%3Csize=900%3E\">", made[0].Get<TextLabel>()!.Text);
        Assert.Single(Complaints, static text => text.StartsWith("Faild to parse JsonElement."));
    }

    [Fact]
    public void Nothing_makes_nothing() => Assert.Empty(m_parser.Parse(null));
}
