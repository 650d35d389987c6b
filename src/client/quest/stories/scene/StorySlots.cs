using kvo.engine.text;

namespace kvo.client.quest;

/// <summary>Places in stories that the reader keeps, each in a slot of its own.</summary>
public sealed class StorySlots : StoryWindowBase
{
    const int Count = 8;
    const int LongestText = 20;

    [Template] TextLabel m_title = null!;

    /// <summary>The full slot that was touched once: the next touch replaces its place.</summary>
    int m_asked = -1;

    static Dictionary<int, StorySlot> Slots =>
        cSaveUtl.Load<Dictionary<int, StorySlot>>(cSaveUtl.SaveKind.StorySlots) ?? [];

    AdvScene Scene => Object.GetAbove<AdvScene>()!;

    /// <summary>Lets the reader choose where to keep the present place.</summary>
    public void OpenSave()
    {
        m_asked = -1;
        m_title.Text = "セーブ";
        ShowSlots(Save);
    }

    /// <summary>Lets the reader choose where to go on.</summary>
    public void OpenLoad()
    {
        m_asked = -1;
        m_title.Text = "ロード";
        ShowSlots(Load);
    }

    void ShowSlots(Action<int> choose)
    {
        var slots = Slots;
        Show(Enumerable.Range(0, Count).Select(
            slot => ($"{slot + 1}　{TextOf(slots, slot)}", (Action)(() => choose(slot)))));
    }

    string TextOf(Dictionary<int, StorySlot> slots, int slot) =>
        slot == m_asked ? "もう一度タップで上書き" : slots.GetValueOrDefault(slot)?.Text ?? "空き";

    void Save(int slot)
    {
        var slots = Slots;
        if (slots.ContainsKey(slot) && m_asked != slot) m_asked = slot;
        else
        {
            m_asked = -1;
            slots[slot] = new StorySlot(Scene.PresentPlace, Describe());
            cSaveUtl.Save(slots, cSaveUtl.SaveKind.StorySlots);
        }
        ShowSlots(Save);
    }

    void Load(int slot)
    {
        if (Slots.GetValueOrDefault(slot) is { } kept) Scene.LoadPlace(kept.Place);
    }

    /// <summary>The scene's title and the beginning of what was said last.</summary>
    string Describe()
    {
        string said = Engine.Lines.Count > 0 ? Engine.Lines[^1].Text.Split('\n')[0] : "";
        if (said.Length > LongestText) said = said[..LongestText] + "…";
        return $"{Engine.Book?.title}　{said}";
    }
}
