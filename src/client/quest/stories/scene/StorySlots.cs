using kvo.engine.scenario.steps;

namespace kvo.client.quest;

/// <summary>The reader's kept places in stories, each in its own slot.</summary>
public sealed class StorySlots : StoryListBase
{
    const int Count = 8;

    [Template] RendanScenarioMain m_main = null!;
    [Template] TextLabel m_title = null!;

    /// <summary>Leads to the gallery. Shown when the reader chooses a place to continue.</summary>
    [Template] SceneObject m_gallery = null!;

    /// <summary>The full slot that was touched once; a second touch replaces its content. -1 for none.</summary>
    int m_asked = -1;

    /// <summary>The picture of the screen when the reader opened this window.</summary>
    string m_picture = "";

    /// <summary>The full slots by their numbers, loaded when the window opens.</summary>
    Dictionary<int, StorySlot> m_slots = [];

    AdvScene Scene => Object.GetAbove<AdvScene>()!;

    /// <summary>Lets the reader choose a slot for the present place.</summary>
    /// <param name="screen">The picture that is kept with the place.</param>
    public void OpenSave(Texture screen)
    {
        m_picture = StoryPicture.Write(screen);
        Open(eMessage.STORY_SAVE, Save);
    }

    /// <summary>Lets the reader choose a place to continue.</summary>
    public void OpenLoad() => Open(eMessage.STORY_LOAD, Load);

    void Open(eMessage title, Action<int> choose)
    {
        m_asked = -1;
        m_slots = cSaveUtl.Load<Dictionary<int, StorySlot>>(cSaveUtl.SaveKind.StorySlots) ?? [];
        m_title.Text = cMessageExpand.GetText(title);
        m_gallery.IsActive = choose == Load;
        ShowSlots(choose);
        Show();
    }

    void ShowSlots(Action<int> choose)
    {
        Clear();
        for (int i = 0; i < Count; i++)
        {
            int slot = i;
            var entry = Add(() => choose(slot));
            entry.Name = $"Slot{slot + 1}";
            entry.Get<Button>()!.AllowUnless(
                choose == Load && !m_slots.ContainsKey(slot) ? eMessage.STORY_NOTHING_SAVED : null);
            entry.Get<StorySlotView>()!.Setup(slot + 1, m_slots.GetValueOrDefault(slot), isAsked: slot == m_asked);
        }
    }

    void Save(int slot)
    {
        if (m_slots.ContainsKey(slot) && m_asked != slot) m_asked = slot;
        else
        {
            m_asked = -1;
            Dictionary<int, StorySlot> changed = new(m_slots) { [slot] = Describe() };
            if (cSaveUtl.Save(changed, cSaveUtl.SaveKind.StorySlots)) m_slots = changed;
            else cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.STORY_NOT_SAVED));
        }
        ShowSlots(Save);
        // The slot may ask something now, which a double click would answer before it can be read.
        PointerSystem.Current.LastClick.NoticePage();
    }

    void Load(int slot)
    {
        if (m_slots.GetValueOrDefault(slot) is not { } kept) return;

        // If the reader is asked and stays, the present story has to go on.
        Back();
        m_main.GoTo(kept.Place);
    }

    StorySlot Describe() => new()
    {
        Place = Scene.PresentPlace,
        Title = Engine.Book?.title ?? "",
        Text = Engine.Book?.steps.Take(Engine.SavePosition + 1).OfType<SpeechStep>().LastOrDefault()?.text ?? "",
        Time = ClientTime.Now.ToString(D.DATE_FORMAT_YMD_HM),
        Picture = m_picture,
    };
}
