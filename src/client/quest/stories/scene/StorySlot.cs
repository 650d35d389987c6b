namespace kvo.client.quest;

/// <summary>A place that the reader keeps. Names of class and fields stand in the save files.</summary>
public sealed class StorySlot
{
    StorySave m_place = new();
    string m_text = "";
    string m_title = "";
    string m_time = "";
    string m_picture = "";

    public StorySave Place
    {
        get => m_place;
        init => m_place = value;
    }

    /// <summary>The title of the scene.</summary>
    public string Title
    {
        get => m_title;
        init => m_title = value;
    }

    /// <summary>What was said last.</summary>
    public string Text
    {
        get => m_text;
        init => m_text = value;
    }

    /// <summary>When the place was kept.</summary>
    public string Time
    {
        get => m_time;
        init => m_time = value;
    }

    /// <summary>What the screen showed there, as <see cref="StoryPicture"/> writes it.</summary>
    public string Picture
    {
        get => m_picture;
        init => m_picture = value;
    }
}
