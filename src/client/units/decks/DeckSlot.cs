namespace kvo.client.units;

/// <summary>A place in a deck: who stands there, or a button to choose somebody.</summary>
public sealed class DeckSlot
{
    public cIconBase Icon = null!;
    public Button Empty = null!;

    /// <summary>Support units have none.</summary>
    public ExSkillChangeButton? SkillChangeButton;

    /// <param name="id">The instance's.</param>
    /// <param name="unit">None for an empty place.</param>
    public void Show(int id, CharacterDataBase? unit)
    {
        Empty.Object.IsActive = unit == null;
        Icon.Object.IsActive = unit != null;
        cObjUtl.SetActiveExpand(SkillChangeButton, unit != null);
        if (unit == null) return;

        Icon.Setup(new cIconKeysDataUnit(eIconType.DeckUnit, unit, id));
        // A support unit tells its level beside the icon.
        if (!unit.IsBom) (Icon.GetIcon() as UnitIcon)?.ShowFooterStatus(eUnitIconFaceType.Level);
    }
}
