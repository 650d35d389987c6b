namespace kvo.client.quest;

/// <summary>A window with a list of places in stories.</summary>
public abstract class StoryListBase : StoryWindowBase
{
    [Template] ScrollView m_scroll = null!;

    /// <summary>Copied for each entry.</summary>
    [Template] Button m_entry = null!;

    readonly List<SceneObject> m_shown = [];

    protected bool IsEmpty => m_shown.Count == 0;

    public override void Back()
    {
        base.Back();
        Clear();
    }

    protected void Clear()
    {
        foreach (var entry in m_shown) entry.Destroy();
        m_shown.Clear();
    }

    /// <param name="into">Where to add the entry, if not in the list itself.</param>
    protected SceneObject Add(Action choose, SceneObject? into = null)
    {
        var made = Copy(m_entry.Object, into);
        made.Get<Button>()!.Click.Add(choose);
        return made;
    }

    protected SceneObject Copy(SceneObject template, SceneObject? into = null)
    {
        var made = template.Copy(into ?? m_scroll.Content.Object);
        made.IsActive = true;
        m_shown.Add(made);
        return made;
    }
}
