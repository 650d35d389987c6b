namespace kvo.client.quest;

/// <summary>Opens stories between two scenes.</summary>
public sealed partial class StandAdvScene
{
    static List<string> NextList { get; set; } = [];
    static Action? EndAction { get; set; }
    static bool IsBgmRestart { get; set; }
    static Action? AskBeforeClosing { get; set; }

    /// <summary>Leaves the present scene and tells stories.</summary>
    /// <param name="end">Called to go on to the next scene.</param>
    /// <param name="askBeforeClosing">Called instead of closing the game, if the player would lose something. Null when
    /// the game may close.</param>
    public static void CallGameAdv(
        IEnumerable<string> scinario, Action end, bool isBgmRestart, Action? askBeforeClosing = null)
    {
        (NextList, EndAction, IsBgmRestart) = ([.. scinario], end, isBgmRestart);
        AskBeforeClosing = askBeforeClosing;
        SceneChanger.Instance.MoveScene(SceneType.GameAdv);
    }
}
