namespace kvo.client.quest;

/// <summary>Shows a slot: its number, and what it holds.</summary>
public sealed class StorySlotView : Component
{
    [Template] TextLabel m_number = null!;
    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_text = null!;
    [Template] TextLabel m_time = null!;
    [Template] TextureView m_picture = null!;

    /// <param name="slot">Null for an empty slot.</param>
    /// <param name="isAsked">Whether the next touch replaces the content of the slot.</param>
    public void Setup(int number, StorySlot? slot, bool isAsked)
    {
        cTextUtl.SetText(m_number, number);
        m_title.Text = slot == null ? cMessageExpand.GetText(eMessage.STORY_SLOT_EMPTY)
            : isAsked ? cMessageExpand.GetText(eMessage.STORY_SLOT_OVERWRITE)
            : slot.Title;
        m_text.Text = slot?.Text.Replace("\n", "") ?? "";
        m_time.Text = slot?.Time ?? "";
        m_picture.Texture = slot == null ? null : StoryPicture.Read(slot.Picture);
    }

    protected override void OnDestroy() => m_picture.Texture?.Unload();
}
