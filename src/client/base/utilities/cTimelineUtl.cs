namespace kvo.client;

public static class cTimelineUtl
{
    /// <summary>Sets the target of a timeline's track, which is found by its name.</summary>
    public static void Bind(TimelinePlayer playable, string trackName, SceneObject? value) =>
        playable.Bind(trackName, value);
}
