namespace kvo.battle;

/// <summary>Nothing happens for so many frames.</summary>
public sealed record WaitPresentation(int Frames) : Presentation;

/// <summary>Shows the map at a scale, 1 being the usual one, for so many frames.</summary>
public sealed record ZoomPresentation(float Scale, int Frames) : Presentation;

/// <summary>A chain of stories, the first of which has this id.</summary>
public sealed record TalkPresentation(int StoryId) : Presentation;

/// <summary>A message that the player closes.</summary>
public sealed record PopupPresentation(int MessageId) : Presentation;

/// <summary>Pages of help that the player closes.</summary>
public sealed record HelpPresentation(int HelpWindowId) : Presentation;

/// <summary>Moves the view to a place of the field.</summary>
/// <param name="Target">Null for where the view was before the clock stood still.</param>
/// <param name="Speed">Field units in a frame along the longer axis; 0 and below for at once.</param>
public sealed record ScrollPresentation(Vector2? Target, float Speed) : Presentation
{
    /// <summary>How far the view moves in each frame, from where it is.</summary>
    public IEnumerable<Vector2> GetMoves(Vector2 from, Vector2 before)
    {
        var way = (Target ?? before) - from;
        if (Speed <= 0) return [way];

        // The last move may lead a little too far: all of them are equal.
        float count = Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) / Speed;
        return Enumerable.Repeat(way / count, (int)MathF.Ceiling(count));
    }
}
