using System.Collections;

namespace kvo.client.battle;

/// <summary>What the battle waits for while somebody looks: nothing moves on the field until it is over.</summary>
public sealed partial class GameScene
{
    sealed class Shown : IShown
    {
        public bool IsOver { get; set; }
    }

    /// <summary>Null for what can't be shown: it is over at once.</summary>
    internal IShown? Show(Presentation what) => what switch
    {
        StartPresentation => Show(ShowStart()),
        WaitPresentation wait => Show(WaitFrames(wait.Frames)),
        _ => null,
    };

    IShown Show(IEnumerator showing)
    {
        var shown = new Shown();
        StartRoutine(TellEnd(showing, shown));
        return shown;
    }

    static IEnumerator TellEnd(IEnumerator showing, Shown shown)
    {
        // The battle goes on even if the showing breaks.
        try { yield return showing; }
        finally { shown.IsOver = true; }
    }

    static IEnumerator WaitFrames(int frames)
    {
        for (int i = 0; i < frames; i++) yield return null;
    }
}
