namespace kvo.client.quest;

/// <summary>Opens stories between two scenes.</summary>
public sealed partial class StandAdvScene
{
    static List<string> NextList { get; set; } = [];
    static Action? EndAction { get; set; }
    static bool IsBgmRestart { get; set; }

    /// <summary>Leaves the present scene and tells stories.</summary>
    /// <param name="end">Called to go on to the next scene.</param>
    public static void CallGameAdv(IEnumerable<string> scinario, Action end, bool isBgmRestart)
    {
        (NextList, EndAction, IsBgmRestart) = ([.. scinario], end, isBgmRestart);
        SceneChanger.Instance.MoveScene(SceneType.GameAdv);
    }
}
