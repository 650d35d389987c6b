using System.Collections;

namespace kvo.client.flow;

/// <summary>Lets a new player leave the tutorial out. Nobody is asked as long as everybody begins behind it.</summary>
public static class TutorialSkipper
{
    public static IEnumerator AskTutorialSkip(Action<bool> callback)
    {
        callback(false);
        yield break;
    }

    public static Routine? Skip() => null;
}
