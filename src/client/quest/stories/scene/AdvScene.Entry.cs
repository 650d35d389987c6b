using System.Collections;

namespace kvo.client.quest;

/// <summary>Opens stories above any other scene.</summary>
public sealed partial class AdvScene
{
    /// <summary>What the scene needs to know when it begins.</summary>
    sealed class BootScenarioData
    {
        public List<string> scenarioNames = [];
    }

    const string RestrictedName = "_RESTRICTED";

    /// <summary>Whether a story is being told: from the call until its scene has gone.</summary>
    static bool s_isTelling;

    /// <summary>Whether the last story couldn't be loaded, so that nobody has read it.</summary>
    public static bool IsMissed { get; private set; }

    static bool IsBootCanvasCover { get; set; }
    static bool IsBgmStop { get; set; }
    static bool IsRestartBgm { get; set; } = true;

    /// <summary>
    /// Whether the story is told during a battle. The field is visible behind it then, and the player can't leave for
    /// other places.
    /// </summary>
    static bool IsAboveBattle { get; set; }

    /// <summary>
    /// Tells stories above the present scene, one after the other. If another story is being told, that one ends
    /// first. Afterwards touches and music are as before. The routine ends with the stories, and at once when there
    /// are none.
    /// </summary>
    /// <param name="nextList">The names of the scenarios.</param>
    /// <param name="isCanvas">Whether the scene below is covered until the first story appears.</param>
    /// <param name="isBgmStop">Whether the present music ends first.</param>
    /// <param name="isRestartBgm">Whether that music begins again afterwards.</param>
    /// <param name="then">Called after the last story, unless the player has gone elsewhere meanwhile.</param>
    public static Routine CallAdvScene(IEnumerable<string> nextList, bool isCanvas = true, bool isBgmStop = true,
        bool isRestartBgm = true, Action? then = null) =>
        CanvasManager.Instance.StartRoutine(
            Tell([.. nextList], isCanvas, isBgmStop, isRestartBgm, isDuringChange: false, then))!;

    /// <param name="isDuringChange">Whether the calling scene is still being entered.</param>
    internal static IEnumerator Tell(List<string> names, bool isCanvas, bool isBgmStop, bool isRestartBgm,
        bool isDuringChange, Action? then)
    {
        while (s_isTelling || SceneChanger.Instance.IsChanging && !isDuringChange) yield return null;

        IsMissed = false;
        names.RemoveAll(IsRestricted);
        if (names.Count > 0)
        {
            (IsBootCanvasCover, IsBgmStop, IsRestartBgm) = (isCanvas, isBgmStop, isRestartBgm);
            IsAboveBattle = SceneChanger.Instance.GetNowScene().SceneType == SceneType.Game;
            s_isTelling = true;
            // A game can end before its story appears.
            GameHost.AtEnd(static () => s_isTelling = false);
            bool isOver = false;
            SceneChanger.Instance.PutScene(SceneType.Scenario,
                JsonMapper.Write(new BootScenarioData { scenarioNames = names }));
            SceneChanger.Instance.SetTakeFinishFunction(() => isOver = true);
            while (s_isTelling && !isOver) yield return null;
            if (!isOver) yield break;
            if (IsMissed) cToastTypeExpand.SayNotLoaded();
        }
        then?.Invoke();
    }

    internal static bool IsRestricted(string name) => StoryDataBase.Instance.IsRestrictedContents(name)
        || name.Contains(RestrictedName, StringComparison.Ordinal);
}
