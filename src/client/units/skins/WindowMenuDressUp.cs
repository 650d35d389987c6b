namespace kvo.client.units;

/// <summary>
/// The costumes of a unit. A tap on one describes it and says how to get it.
/// <para><c>.Choice.cs</c> holds what can be done with the one that was tapped.</para>
/// </summary>
public sealed partial class WindowMenuDressUp : WindowCreatePage
{
    /// <summary>Copied for each costume on its hanger.</summary>
    [Template] SceneObject m_iconPrefab = null!;
    [Template] SceneObject m_content = null!;

    readonly List<CharaFaceResourceIcon> iconList = [];
    int m_unitId;
    Action m_onChangeSkin = static () => { };

    /// <param name="onChangeSkin">Called when the unit has changed its costume.</param>
    public void Setup(PlayerData unit, Action onChangeSkin)
    {
        (m_unitId, m_onChangeSkin) = (unit.Id, onChangeSkin);
        foreach (var costume in GameDataFactory.Instance.UnitSkinTable.table)
            if (costume.unit_card_id == unit.Id && !costume.is_restricted) Add(unit, costume);

        SelectWorn();
    }

    public void OnClose() => Close();

    void SelectWorn()
    {
        string worn = TagOf(UserData.Instance.GetSkin(m_unitId)?.CurrentSkinId ?? 0);
        var selected = iconList.Find(icon => icon.IconTag == worn) ?? iconList.FirstOrDefault();
        foreach (var icon in iconList) icon.SelectFrame(icon == selected);
    }

    static string TagOf(int skinId) => skinId.ToString();

    void Add(PlayerData unit, cUnitSkin costume)
    {
        var hung = m_iconPrefab.Copy(m_content);
        hung.IsActive = true;
        var icon = hung.GetAllBelow<CharaFaceResourceIcon>().First();
        icon.Setup(costume.resource_id, unit.RarityData.idName, unit.ClassId, unit.Attribute.Id,
            TagOf(costume.skin_id), Select);
        iconList.Add(icon);
    }
}
