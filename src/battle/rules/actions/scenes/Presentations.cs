namespace kvo.battle;

/// <summary>Lets a number of frames pass.</summary>
public sealed record WaitPresentation(int Frames) : Presentation;

/// <summary>Changes the scale of the map within a number of frames. 1 is the usual scale.</summary>
public sealed record ZoomPresentation(float Scale, int Frames) : Presentation;

/// <summary>Tells a chain of stories, which begins with this one.</summary>
public sealed record TalkPresentation(int StoryId) : Presentation;

/// <summary>A message that the player closes.</summary>
public sealed record PopupPresentation(int MessageId) : Presentation;

/// <summary>Pages of help that the player closes.</summary>
public sealed record HelpPresentation(int HelpWindowId) : Presentation;

/// <summary>Moves the view to a place of the field.</summary>
/// <param name="Target">Null for the place where the view was before the clock stood still.</param>
/// <param name="Speed">Field units in each frame along the longer axis; 0 or less to jump.</param>
public sealed record ScrollPresentation(Vector2? Target, float Speed) : Presentation
{
    /// <summary>The movement of the view in each frame.</summary>
    public IEnumerable<Vector2> GetMoves(Vector2 from, Vector2 before)
    {
        var way = (Target ?? before) - from;
        if (Speed <= 0) return [way];

        // All movements have the same length, so the last one may lead a little too far.
        float count = Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) / Speed;
        return Enumerable.Repeat(way / count, (int)MathF.Ceiling(count));
    }
}
