/*
 * Shows one cell of the sheet by switching between prepared appearances. Two flags choose the
 * appearance: whether the player is choosing a number, and whether the cell is shown as open.
 * Setup, SetSelectMode and PlayOpenAsync change these flags and then call UpdateAppearance, so a
 * new way of changing them has to do the same.
 */
using System.Collections;

namespace kvo.client.events;

/// <summary>A number on the sheet: closed or open, and available or taken while the player chooses one.</summary>
public sealed class BingoCellView : Component
{
    public enum AppearanceType { Closed = 0, Opened = 1, Selectable = 2, Unselectable = 3 }

    public sealed class Appearance
    {
        public AppearanceType Type;
        public SceneObject Root = null!;
        public TextLabel NumberText = null!;
    }

    [Template] List<Appearance> m_appearances = [];
    [Template] TimelinePlayer m_openEffect = null!;
    BingoCellData m_data = null!;
    bool m_isSelectMode;

    /// <summary>Set when the opening animation begins. The sheet knows earlier that the cell is open.</summary>
    bool m_isOpened;

    public Action<BingoCellData>? OnSelectAction { get; set; }

    public void Setup(BingoCellData cell)
    {
        m_data = cell;
        m_isOpened = cell.IsOpen;
        // The number goes into every appearance, so that a later switch needs no new text.
        foreach (var appearance in m_appearances) cTextUtl.SetText(appearance.NumberText, cell.Number);
        UpdateAppearance();
    }

    public void SetSelectMode(bool isOn)
    {
        m_isSelectMode = isOn;
        UpdateAppearance();
    }

    public void OnClickSelectable() => OnSelectAction?.Invoke(m_data);

    public IEnumerator PlayOpenAsync()
    {
        // Set before the effect starts, so the cell already looks open while the animation plays
        // over it.
        m_isOpened = true;
        UpdateAppearance();
        m_openEffect.Play();
        while (m_openEffect.IsPlaying) yield return null;
    }

    void UpdateAppearance()
    {
        var type = (m_isSelectMode, m_isOpened) switch
        {
            (false, false) => AppearanceType.Closed,
            (false, true) => AppearanceType.Opened,
            (true, false) => AppearanceType.Selectable,
            (true, true) => AppearanceType.Unselectable,
        };
        // Turns off all appearances of other types in the same pass. An open cell in select mode,
        // for example, shows only Unselectable.
        foreach (var appearance in m_appearances) appearance.Root.IsActive = appearance.Type == type;
    }
}
