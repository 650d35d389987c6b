namespace kvo.client.player;

/// <summary>Base of icons that show a unit.</summary>
public abstract class UnitIconBase : SummonIcon
{
    /// <summary>The label for a value that equipment and items show about the unit, if the template has one.</summary>
    [Template] cIconFaceItem? m_iconFaceItem = null;

    public CharacterDataBase? UnitData { get; private set; }

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    public void SetItemMark(eItemIconFaceType info) => m_iconFaceItem?.ShowStatus(info, isShow: true, "", "");

    protected override void DoSetup(cIconKeysData iconData)
    {
        if (iconData is cIconKeysDataUnit unit) SetData(unit);
        else if (iconData is cIconKeysDataUnitSkin skin) SetData(skin);
    }

    protected virtual void SetData(cIconKeysDataUnit unit) => ShowUnit(unit, unit.UnitData);

    protected virtual void SetData(cIconKeysDataUnitSkin skin) => ShowUnit(skin, skin.UnitData);

    /// <summary>Shows only the unit's pictures, and clears the values of the previous one.</summary>
    protected void ShowUnit(cIconKeysData record, CharacterDataBase? unit)
    {
        UnitData = unit;
        ClearParts();
        m_iconFaceItem?.ClearStatus();
        SetupBase(record);
    }
}
