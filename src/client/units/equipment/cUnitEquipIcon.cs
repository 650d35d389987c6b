namespace kvo.client.units;

/// <summary>A place for equipment: the piece that belongs there, and what is missing to put it on.</summary>
public sealed class cUnitEquipIcon : Component
{
    [Template] cIconBase m_iconBase = null!;
    [Template] SceneObject m_canGetImage = null!;
    [Template] SceneObject m_canEquipImage = null!;

    /// <summary>Plays when the piece has just been put on.</summary>
    [Template] TimelinePlayer m_worn = null!;

    cIconKeysDataEquip m_equipIconData = null!;
    eItemIconFaceType m_equipState;

    public int SlotIndex { get; private set; }
    public EquipmentData Piece => m_equipIconData.EquipData;
    public cIconKeysDataEquip IconData => m_equipIconData;
    public bool CanEquip => m_equipState == eItemIconFaceType.Plus;
    public bool IsEquipped => m_equipState == eItemIconFaceType.Count;

    /// <summary>Raised by a tap, with the number of the place.</summary>
    public event Action<int>? IconSelectingEvent;

    /// <summary>Raised instead when a piece that can be put on is tapped a second time.</summary>
    public event Action<int>? IconSelectedEvent;

    public void Setup(int slot, cIconKeysDataEquip data)
    {
        (SlotIndex, m_equipIconData) = (slot, data);
        m_iconBase.Setup(data);
        m_iconBase.OnIconLongSelectAction = _ => OnIconButton();
    }

    public void SetState(eItemIconFaceType state)
    {
        m_equipState = state;
        m_iconBase.SetColorEffectiveness(IsEquipped);
        m_canEquipImage.IsActive = CanEquip;
        m_canGetImage.IsActive = state == eItemIconFaceType.Possible;
    }

    public void SetSelected(bool isSelected)
    {
        m_equipIconData.Selected = isSelected;
        m_iconBase.ViewChangeSelectedFrame();
    }

    public void CelebrateWorn() => m_worn.Play();

    public void OnIconButton()
    {
        if (m_equipIconData.Selected && CanEquip) IconSelectedEvent?.Invoke(SlotIndex);
        else IconSelectingEvent?.Invoke(SlotIndex);
    }
}
