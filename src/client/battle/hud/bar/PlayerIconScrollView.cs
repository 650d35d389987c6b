namespace kvo.client.battle;

/// <summary>
/// The icons of all units that the player can send, most expensive first and tokens last. They follow the battle's
/// lists of waiting units. Pressing an icon picks its unit up.
/// </summary>
public sealed class PlayerIconScrollView : Component, IPointerDown
{
    /// <summary>How many icons fit side by side next to one support unit. More of them overlap.</summary>
    const int RowCapacity = 11;

    [Template] RowLayout m_unitRow = null!;

    /// <summary>Holds the units that the quest has added to the team.</summary>
    [Template] RowLayout m_addBattleMemberRow = null!;

    /// <summary>Holds the support units: the player's own, and one that the quest may add.</summary>
    [Template] RowLayout m_bomRow = null!;

    /// <summary>Switches between the two rows of icons, and names the row that the next press shows.</summary>
    [Template] cToggleButton m_switchButton = null!;
    [Template] string m_toMembers = "";
    [Template] string m_toUnits = "";

    readonly List<PlayerIcon> m_icons = [];
    Action<CharacterStandbyData> m_grasp = null!;
    SeenIcons m_seen = null!;
    float m_initialSpacing;

    public IReadOnlyList<PlayerIcon> Icons => m_icons;

    /// <summary>Call it before the first unit becomes available.</summary>
    public void Setup(GameSystem battle, Action<CharacterStandbyData> grasp)
    {
        m_grasp = grasp;
        m_seen = new(Place);
        m_initialSpacing = m_unitRow.Spacing;
        Follow(battle.PlayerManager.StandbyPlayerController);
        Follow(battle.PlayerManager.StandbyAddBattleMemberController);
        m_switchButton.Setup(iniState: false, id: 0);
        m_switchButton.SetPressEvent((isOn, _) => SwitchIconScrollContents(isOn));
        m_switchButton.SetActive(false);
        SwitchIconScrollContents(false);
    }

    // Hot: every frame.
    public void ActUpdate()
    {
        foreach (var icon in m_icons) icon.ActUpdate();
    }

    /// <summary>A press beside the icons, where one may have stood a moment ago.</summary>
    public void OnPointerDown(PointerEvent pointer) => Grasp(null, pointer);

    /// <param name="isAddBattleMember">True shows the units that the quest has added, false the player's own
    /// team.</param>
    public void SwitchIconScrollContents(bool isAddBattleMember)
    {
        m_unitRow.Object.IsActive = !isAddBattleMember;
        m_addBattleMemberRow.Object.IsActive = isAddBattleMember;
        m_switchButton.SetText(isAddBattleMember ? m_toUnits : m_toMembers);
    }

    void Follow(StandbyPlayerController waiting)
    {
        waiting.AddAfterFuncOfAddStandbyPlayer((entry, _) => AddIcon(entry));
        waiting.AddAfterFuncOfRemoveStandbyPlayer(RemoveIcon);
    }

    /// <summary>Adds an icon, unless there is one already: then only its number has grown.</summary>
    void AddIcon(CharacterStandbyData entry)
    {
        if (HasIcon(entry)) return;

        m_seen.Remember(m_icons);
        var type = entry.Data.IsBom ? eIconType.PlayerBom : eIconType.Player;
        var icon = (PlayerIcon)type.CreateIconFromCache(new cIconKeysDataPlayer(type, entry));
        icon.SetPointerDownAction((pressed, pointer) => Grasp(pressed.StandbyData, pointer));
        icon.Object.IsActive = true;
        m_icons.Add(icon);
        if (entry.Data.IsBom) icon.Object.SetParent(m_bomRow.Object);
        else
        {
            if (entry.Data.IsAddBattleMember) m_switchButton.SetActive(true);
            SortIconList(entry.Data.IsAddBattleMember);
        }
        UpdateSpacing();
    }

    void RemoveIcon(CharacterStandbyData entry)
    {
        if (m_icons.Find(icon => icon.StandbyData == entry) is not { } icon) return;

        m_seen.Remember(m_icons);
        m_icons.Remove(icon);
        icon.Object.Destroy();
        if (!IconsOf(isAddBattleMember: true).Any()) CloseMembers();
        UpdateSpacing();
    }

    /// <summary>
    /// When no unit of the quest is waiting any more, its row would be empty and hide the player's own team.
    /// </summary>
    void CloseMembers()
    {
        m_switchButton.SetActive(false);
        if (!m_switchButton.ButtonState) return;

        m_switchButton.SetState(false);
        SwitchIconScrollContents(false);
    }

    /// <param name="touched">The unit whose icon was pressed; null beside the icons.</param>
    void Grasp(CharacterStandbyData? touched, PointerEvent pointer)
    {
        var meant = m_seen.FindMeant(touched, pointer.Position);
        if (meant != null && HasIcon(meant) && meant.IsReady()) m_grasp(meant);
    }

    bool HasIcon(CharacterStandbyData entry) => m_icons.Exists(icon => icon.StandbyData == entry);

    /// <summary>
    /// Sorts only when a unit is added, because icons would jump if they were sorted again whenever a price changes.
    /// </summary>
    void SortIconList(bool isAddBattleMember)
    {
        var sorted = m_icons.OrderBy(static icon => icon.StandbyData.Data.IsToken)
            .ThenByDescending(static icon => icon.StandbyData.SummonCost)
            .ThenByDescending(static icon => icon.StandbyData.Index).ToList();
        m_icons.Clear();
        m_icons.AddRange(sorted);
        foreach (var icon in IconsOf(isAddBattleMember))
        {
            icon.Object.SetParent(null);
            icon.Object.SetParent(RowOf(isAddBattleMember).Object);
        }
    }

    /// <summary>Each further support unit takes one place away from the rows beside it.</summary>
    void UpdateSpacing()
    {
        int capacity = RowCapacity - Math.Max(0, m_icons.Count(static icon => icon.StandbyData.Data.IsBom) - 1);
        foreach (bool isAddBattleMember in (ReadOnlySpan<bool>)[false, true])
        {
            var icons = IconsOf(isAddBattleMember).ToList();
            if (icons.Count > 0)
                RowOf(isAddBattleMember).Spacing = SpacingFor(
                    icons.Count, capacity, icons[0].Place.Size.X, m_initialSpacing);
        }
    }

    /// <summary>
    /// The space between icons, negative when they have to overlap. However many icons there are, they never need more
    /// room than a full row.
    /// </summary>
    public static float SpacingFor(int count, int capacity, float width, float spacing) =>
        count <= capacity
            ? spacing
            : (spacing * (capacity - 1) + width * capacity - width * count) / (count - 1);

    RowLayout RowOf(bool isAddBattleMember) => isAddBattleMember ? m_addBattleMemberRow : m_unitRow;

    IEnumerable<PlayerIcon> IconsOf(bool isAddBattleMember) =>
        m_icons.Where(icon =>
            !icon.StandbyData.Data.IsBom && icon.StandbyData.Data.IsAddBattleMember == isAddBattleMember);
}
