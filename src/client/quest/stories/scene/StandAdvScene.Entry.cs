namespace kvo.client.quest;

/// <summary>The way into a story that is told between two scenes.</summary>
public sealed partial class StandAdvScene
{
    static List<string> NextList { get; set; } = [];
    static Action? EndAction { get; set; }
    static bool IsBgmRestart { get; set; }

    /// <summary>Leaves the present scene and tells stories.</summary>
    /// <param name="end">Goes on to the next scene.</param>
    public static void CallGameAdv(IEnumerable<string> scinario, Action end, bool isBgmRestart)
    {
        (NextList, EndAction, IsBgmRestart) = ([.. scinario], end, isBgmRestart);
        SceneChanger.Instance.MoveScene(SceneType.GameAdv);
    }
}
