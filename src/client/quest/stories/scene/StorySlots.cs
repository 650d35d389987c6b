using System.Globalization;
using kvo.engine.text;

namespace kvo.client.quest;

/// <summary>Places in stories that the reader keeps, each in a slot of its own.</summary>
public sealed class StorySlots : StoryListBase
{
    const int Count = 8;

    [Template] RendanScenarioMain m_main = null!;
    [Template] TextLabel m_title = null!;

    /// <summary>Leads to the scenes that can be told again, where the reader chooses what to read.</summary>
    [Template] SceneObject m_gallery = null!;

    /// <summary>The full slot that was touched once: the next touch replaces its place.</summary>
    int m_asked = -1;

    /// <summary>What the screen showed when the reader wished to keep the place.</summary>
    string m_picture = "";

    static Dictionary<int, StorySlot> Slots =>
        cSaveUtl.Load<Dictionary<int, StorySlot>>(cSaveUtl.SaveKind.StorySlots) ?? [];

    AdvScene Scene => Object.GetAbove<AdvScene>()!;

    /// <summary>Lets the reader choose where to keep the present place.</summary>
    /// <param name="screen">The picture to know it by.</param>
    public void OpenSave(Texture screen)
    {
        m_picture = StoryPicture.Write(screen);
        Open("保存", Save);
    }

    /// <summary>Lets the reader choose where to go on.</summary>
    public void OpenLoad() => Open("読みこむ", Load);

    void Open(string title, Action<int> choose)
    {
        m_asked = -1;
        m_title.Text = title;
        m_gallery.IsActive = choose == Load;
        ShowSlots(Slots, choose);
        Show();
    }

    void ShowSlots(Dictionary<int, StorySlot> slots, Action<int> choose)
    {
        Clear();
        for (int i = 0; i < Count; i++)
        {
            int slot = i;
            var entry = Add(() => choose(slot));
            entry.Name = $"Slot{slot + 1}";
            entry.Get<StorySlotView>()!.Setup(slot + 1, slots.GetValueOrDefault(slot), isAsked: slot == m_asked);
        }
    }

    void Save(int slot)
    {
        var slots = Slots;
        if (slots.ContainsKey(slot) && m_asked != slot) m_asked = slot;
        else
        {
            m_asked = -1;
            slots[slot] = new StorySlot
            {
                Place = Scene.PresentPlace,
                Title = Engine.Book?.title ?? "",
                Text = Engine.Lines.Count > 0 ? Engine.Lines[^1].Text : "",
                Time = ClientTime.Now.ToString("M/d H:mm", CultureInfo.InvariantCulture),
                Picture = m_picture,
            };
            if (!cSaveUtl.Save(slots, cSaveUtl.SaveKind.StorySlots)) slots = Slots;
        }
        ShowSlots(slots, Save);
    }

    void Load(int slot)
    {
        if (Slots.GetValueOrDefault(slot) is { } kept) m_main.OpenLoadGame(kept.Place);
    }
}
