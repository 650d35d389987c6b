namespace kvo.client.units;

/// <summary>A place in a deck: the unit in it, or a button to choose one.</summary>
public sealed class DeckSlot
{
    public cIconBase Icon = null!;
    public Button Empty = null!;

    /// <summary>The button that changes the unit's skill; support units have none.</summary>
    public ExSkillChangeButton? SkillChangeButton;

    /// <param name="id">The number of the player's unit.</param>
    /// <param name="unit">Null for an empty place.</param>
    public void Show(int id, CharacterDataBase? unit)
    {
        Empty.Object.IsActive = unit == null;
        Icon.Object.IsActive = unit != null;
        cObjUtl.SetActiveExpand(SkillChangeButton, unit != null);
        if (unit == null) return;

        Icon.Setup(new cIconKeysDataUnit(eIconType.DeckUnit, unit, id));
        // A support unit shows its level beside the icon.
        if (!unit.IsBom) (Icon.GetIcon() as UnitIcon)?.ShowFooterStatus(eUnitIconFaceType.Level);
    }
}
