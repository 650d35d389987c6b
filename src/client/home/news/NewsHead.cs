namespace kvo.client.home;

/// <summary>The day, kind and heading of a news entry.</summary>
static class NewsHead
{
    public static void Show(INewsData item, TextLabel date, TextLabel title, SceneObject? tags)
    {
        date.Text = item.PostedDateTime.ToString("yyyy-MM-dd HH:mm");
        title.Text = item.Title;
        tags?.Find($"Tag_{(int)item.Tag}")?.IsActive = true;
    }
}
