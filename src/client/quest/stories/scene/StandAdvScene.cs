using System.Collections;

namespace kvo.client.quest;

/// <summary>
/// An empty scene between two others. A story is told above it, and then it leads to the next scene.
/// </summary>
public sealed partial class StandAdvScene : BaseScene
{
    public override ePreloadType PreloadType => ePreloadType.DontNeed;

    protected override IEnumerator ActStart()
    {
        bool isOver = false;
        CanvasManager.Instance.StartRoutine(AdvScene.Tell(NextList, isCanvas: true, isBgmStop: true, IsBgmRestart,
            isDuringChange: true, () => isOver = true));
        // The screen stays dark until the story has appeared.
        while (!isOver && SceneObject.FindAnywhere<AdvScene>() is not { IsFinishStartLoad: true }) yield return null;
        StartRoutine(GoOn(() => isOver));
    }

    static IEnumerator GoOn(Func<bool> isOver)
    {
        while (!isOver() || SceneChanger.Instance.IsChanging) yield return null;

        var end = EndAction;
        EndAction = null;
        end?.Invoke();
    }
}
