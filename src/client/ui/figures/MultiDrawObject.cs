/*
 * Wraps each direct child of an object in a general drawing object and keeps these in a list that
 * Create fills once, so children added later aren't in it.
 */
namespace kvo.client.ui;

/// <summary>One drawing object for each child, handled together.</summary>
public sealed class MultiDrawObject : Component
{
    readonly List<GeneralDrawObject> mGeneralDrawObjectList = [];

    public IReadOnlyList<GeneralDrawObject> GetGeneralDrawObjectList => mGeneralDrawObjectList;

    public static MultiDrawObject? Create(SceneObject? createObject)
    {
        if (createObject == null) return null;

        var made = createObject.Add<MultiDrawObject>();
        foreach (var child in createObject.Children)
            made.mGeneralDrawObjectList.Add(GeneralDrawObject.CreateGeneral(child));
        return made;
    }

    public void CallObjectAction(Action<GeneralDrawObject> action)
    {
        foreach (var member in mGeneralDrawObjectList) action(member);
    }

    /// <summary>Adds a call that runs once, after the last member has ended.</summary>
    public void AddAnimationEndCall(Action endCall)
    {
        // The closure shares this count among the members. With three members the calls make it 1,
        // 2 and 3, and only the third reaches endCall, even if some members end while the others
        // are still being registered.
        int ended = 0;
        CallObjectAction(member => member.AddAnimationEndCall(() =>
        {
            if (++ended == mGeneralDrawObjectList.Count) endCall();
        }));
    }
}
