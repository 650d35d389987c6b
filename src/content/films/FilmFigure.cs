using kvo.content.art;
using kvo.content.art.figures;
using kvo.content.art.pictures;
using kvo.engine.timelines;

namespace kvo.content.films;

/// <summary>A unit in one of its movements: the places of its parts at each moment, from back to front.</summary>
/// <param name="Loop">The moment from which the movement repeats.</param>
sealed record FilmFigure(IReadOnlyList<IReadOnlyList<Layer>> Moments, int Loop)
{
    /// <summary>
    /// The number of moments in a second. The page interpolates between them. Clips have twice as many frames.
    /// </summary>
    public const int PerSecond = 15;

    const int FramesPerMoment = 2;
    const float Line = 2.6f;

    public static FilmFigure Of(ArtLibrary art, Recipe recipe, string movement)
    {
        var figure = new Figure(art, recipe);
        var clip = art.Moves.ClipsOf(recipe["job"]!).First(clip => clip.Name == movement);
        var poses = figure.Poses(clip);
        int loop = clip.Events.Find(motionEvent => motionEvent.Name == "LOOP_START")?.Frame ?? 0;
        return new FilmFigure(
            [.. Enumerable.Range(0, clip.Length / FramesPerMoment).Select(moment =>
                figure.Draw(PoseAt(poses, moment * FramesPerMoment), scale: 1f, Line).ToList())],
            loop / FramesPerMoment);
    }

    static FigurePose PoseAt(IReadOnlyList<ClipKey> poses, int frame)
    {
        int next = Math.Max(1, poses.TakeWhile(key => key.Frame <= frame).Count());
        if (next == poses.Count) return poses[^1].Pose;

        var (from, to) = (poses[next - 1], poses[next]);
        float rate = (to.IsQuick ? Ease.InQuad : Ease.InOutQuad)
            .Apply((float)(frame - from.Frame) / (to.Frame - from.Frame));
        return from.Pose.With([.. from.Pose.Values.Keys.Union(to.Pose.Values.Keys)
            .Select(name => (name, float.Lerp(from.Pose[name], to.Pose[name], rate)))]);
    }
}
