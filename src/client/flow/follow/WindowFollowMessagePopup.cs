/*
 * Adds a unit's icon to the message popup. Open passes its own prefab and a Setup step to the
 * inherited Open, while the caller's callback wires the buttons.
 */
namespace kvo.client.flow;

/// <summary>Asks whether to follow a player, and shows the unit that this player has lent.</summary>
public sealed class WindowFollowMessagePopup : WindowMessagePopup
{
    const string TemplatePath = "UI/Common/Common_FollowMessagePopup.prefab";

    [Template] SceneObject m_iconRoot = null!;
    [Template] cIconBase m_unitIcon = null!;

    public static Routine? Open(UnitBasisData? unitBasisData, int orderInLayer, MessageData messageData,
        Action<WindowFollowMessagePopup>? callback) =>
        Open(TemplatePath, orderInLayer, messageData, callback, popup => popup.Setup(unitBasisData));

    void Setup(UnitBasisData? unitBasisData)
    {
        var unit = GameDataFactory.Instance.CreatePlayerData(unitBasisData, isRental: false);
        // Without a unit the whole icon area is hidden, and the popup shows only its message.
        m_iconRoot.IsActive = unit != null;
        if (unit == null) return;

        m_unitIcon.Setup(new cIconKeysDataUnit(eIconType.DeckUnit, unit, unit.Id));
        (m_unitIcon.GetIcon() as UnitIcon)?.ShowFooterStatus(eUnitIconFaceType.Level);
    }
}
