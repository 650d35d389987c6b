namespace kvo.client.ui;

/// <summary>
/// Base of the components at the top of all icon templates, which show a record. Parts that only some icons need, such
/// as a check mark, are created on first use. To write one, show the record in <see cref="DoSetup"/>.
/// </summary>
public abstract class SummonIcon : Component
{
    public const string IconBaseName = "PlayerIcon_";
    public const string IconNotPossessName = "PlayerNotPossessIcon_";
    public const string EquipmentIconBaseName = "EquipmentIcon_";
    public const string ItemIconBaseName = "ItemIcon_";

    [Template] cIcon? m_icon = null;

    /// <summary>The object that holds the parts.</summary>
    [Template] SceneObject? m_option = null;
    cIconPartsCenter? m_iconCenter;
    cIconPartsRightTop? m_iconRightTop;

    public cIconKeysData? Data { get; private set; }

    /// <summary>Whether the unit is shown as on its card, without its costume.</summary>
    public bool IsOriginIcon { get; set; }

    public cIconPartsCenter IconCenter => m_iconCenter ??= GetParts(eIconParts.CenterText).Get<cIconPartsCenter>()!;
    public cIconPartsRightTop IconRightTop =>
        m_iconRightTop ??= GetParts(eIconParts.RightTopText).Get<cIconPartsRightTop>()!;

    protected cIcon? Icon => m_icon;

    public void Setup(cIconKeysData iconData)
    {
        Data = iconData;
        DoSetup(iconData);
    }

    /// <summary>A part of the icon, created at the first call.</summary>
    public SceneObject GetParts(eIconParts parts)
    {
        var name = cIconParts.GetPartsName(parts);
        var part = m_option?.Find(name);
        if (part == null)
        {
            part = GeneralResourceLoader.Instance.LoadAssetFromCache<SceneObject>(
                cIconParts.GetPrefabName(parts))!.Copy(m_option ?? Object);
            part.Name = name;
        }
        part.IsActive = true;
        return part;
    }

    public void ShowCheckMark(bool isShow) => GetParts(eIconParts.Check).Find("Check")?.IsActive = isShow;

    protected abstract void DoSetup(cIconKeysData iconData);

    /// <summary>Registers the texts that share one place, so that a timeline shows them in turn.</summary>
    public abstract void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController);

    /// <summary>Clears the texts of the previous record, without creating any.</summary>
    protected void ClearParts()
    {
        m_iconCenter?.ClearStatus();
        m_iconRightTop?.ClearStatus();
    }

    protected void SetupBase(cIconKeysData iconData) =>
        m_icon?.Setup(iconData.BackPath, IsOriginIcon ? iconData.IconOriginPath : iconData.IconPath, iconData.FramePath,
            iconData.EffectPath);
}
