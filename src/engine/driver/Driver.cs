using kvo.engine.input;

namespace kvo.engine.driver;

/// <summary>
/// Controls the running game: finds controls by name or text and touches them like the mouse. It works without a
/// window, as fast as the processor allows, and in one.
/// <para>A target is an object's name, the end of its path ("Popup/Ok"), or a text on the screen. Every call waits
/// until its target can be touched, and says what lies in the way if that takes too long.</para>
/// </summary>
public sealed partial class Driver(GameHost host, Action nextFrame)
{
    /// <summary>
    /// After a click, the game may ignore input for some frames, so that a double click counts once.
    /// </summary>
    const int FramesOfRest = 7;

    public Driver(GameHost host) : this(host, () => host.Frame()) { }

    public GameHost Host => host;

    /// <summary>How long a target is waited for, in seconds of the game.</summary>
    public float Patience { get; set; } = 10f;

    /// <summary>Saves a picture of the screen; null where nothing is drawn.</summary>
    public Action<string>? Photographer { get; set; }

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) nextFrame();
    }

    public void Wait(float seconds) => Frames((int)MathF.Ceiling(seconds * Clock.FramesPerSecond));

    public void WaitUntil(Func<bool> condition, string what)
    {
        for (int left = (int)(Patience * Clock.FramesPerSecond); !condition(); left--)
        {
            if (left <= 0) throw new DriverException($"After {Patience} s still not true: {what}. {Describe()}");

            nextFrame();
        }
    }

    /// <summary>Waits until a component of this class is switched on, such as a page.</summary>
    public T WaitFor<T>() where T : class
    {
        T? found = null;
        WaitUntil(() => (found = SceneObject.FindAnywhere<T>()) != null, $"there is a {typeof(T).Name}");
        return found!;
    }

    /// <summary>Waits until the target is visible. It needn't be touchable.</summary>
    public SceneObject WaitFor(string target)
    {
        SceneObject? found = null;
        WaitUntil(() => (found = Find(target)) != null, $"\"{target}\" is on the screen");
        return found!;
    }

    public void Tap(string target)
    {
        var place = WaitForTouch(target);
        // A player would look first at what has changed there. Otherwise it would be a double click.
        while (host.Pointers.LastClick.IsTooSoonAt(place)) nextFrame();
        Tap(place);
    }

    public void Tap(Vector2 place) => Hold(place, 0f);

    public void Hold(string target, float seconds) => Hold(WaitForTouch(target), seconds);

    public void Hold(Vector2 place, float seconds)
    {
        host.Pointers.Queue.PressMouse(place);
        Frames(Math.Max(1, (int)MathF.Round(seconds * Clock.FramesPerSecond)));
        host.Pointers.Queue.ReleaseMouse(place);
        Frames(FramesOfRest);
    }

    /// <summary>Presses the target, moves the finger by canvas units (y up) and lets go.</summary>
    public void Drag(string target, Vector2 by)
    {
        var from = WaitForTouch(target);
        Drag(from, from + by * Screen.Scale);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        var queue = host.Pointers.Queue;
        queue.PressMouse(from);
        nextFrame();
        for (int i = 1; i <= frames; i++)
        {
            queue.MoveMouse(Vector2.Lerp(from, to, (float)i / frames));
            nextFrame();
        }
        queue.ReleaseMouse(to);
        Frames(FramesOfRest);
    }

    /// <summary>Types into the text field that has the focus.</summary>
    public void Type(string text)
    {
        host.Pointers.Queue.Type(text);
        nextFrame();
    }

    public void Press(Key key)
    {
        host.Pointers.Queue.PressKey(key);
        nextFrame();
        host.Pointers.Queue.ReleaseKey(key);
        nextFrame();
    }

    public void TakePicture(string file) => Photographer?.Invoke(file);
}
