namespace kvo.client.home;

/// <summary>
/// The storeroom: everything that the player has, apart from units.
/// <para><c>.Abilities.cs</c> holds the tab with abilities, <c>.Use.cs</c> the things that can be used here.</para>
/// </summary>
public sealed partial class OtherItemPage : cOtherStatePageBase
{
    public enum MainState { None = -1, Item = 1, Material = 2, Equipment = 3, AttachSkill = 4 }

    const string SpecialItem = "item.spapp";
    const string Shard = "item.equip_shard";

    [Template] StandingPicture m_unitViewer = null!;
    [Template] cToggleButtonGroup m_tab = null!;
    [Template] cPoolingScroll m_scroll = null!;

    /// <summary>Copied for each place on the shelf.</summary>
    [Template] cIconBase m_contentOrigin = null!;

    /// <summary>Says that there is nothing on this tab yet.</summary>
    [Template] SceneObject m_empty = null!;

    /// <summary>The resource ids of things that aren't shown.</summary>
    [Template] string[] m_dontDispItemRids = [];

    MainState m_mainState = MainState.Item;

    /// <summary>
    /// Shows a tab with everything that the player has now. Boxes that were opened here may have brought new things.
    /// </summary>
    public void ChangeMainState(MainState mainState)
    {
        m_mainState = mainState;
        m_tab.Select((int)mainState);
        bool isAbilities = mainState == MainState.AttachSkill;
        m_scroll.Object.IsActive = !isAbilities;
        m_attachAbilityScroll.IsActive = isAbilities;
        m_empty.IsActive = (isAbilities ? ShowAbilities() : ShowThings()) == 0;
        m_sortFilterObject.Object.IsActive = isAbilities && !m_empty.IsActive;
    }

    protected override void DoSetup(cOtherStateData data)
    {
        m_contentOrigin.Object.IsActive = false;
        m_scroll.ContentCreateFunc = CreateCell;
        m_scroll.SetupContentFunc = static (cell, icon) => Show((cIconBase)cell, (cIconKeysData)icon);
        m_tab.SetPressEvent(id =>
        {
            // The tabs share one list, which the player may have scrolled on another one.
            m_scroll.SetScrollPos(0f, 1f);
            ChangeMainState((MainState)id);
        });
        SetupAbilityTab();
        // Potions can be drunk above this page.
        cWalletManager.Instance.SubScribe(_ =>
        {
            if (m_mainState == MainState.Item && !m_isOpeningBox) ChangeMainState(MainState.Item);
        }, this);
        AddStartOpenFunction(() =>
        {
            m_unitViewer.Show(Guide.ResourceId);
            ChangeMainState(m_mainState);
        });
    }

    /// <returns>How many things are on the tab.</returns>
    int ShowThings()
    {
        cIconKeysData[] things = [.. CollectIcons().Where(icon => IsDispIcon(m_mainState, icon))];
        foreach (var icon in things) icon.SetNodeSize(m_contentOrigin.Place.Size);
        m_scroll.Setup(things);
        return things.Length;
    }

    IEnumerable<cIconKeysData> CollectIcons()
    {
        var equipment = EquipmentManager.Instance.GetPossessKeys().Order(StringComparer.Ordinal)
            .Select(static id => EquipmentManager.Instance.CreateData(id)).OfType<EquipmentData>()
            .Select(static piece => new cIconKeysDataEquip(eIconType.PossEquip, piece));
        return cWalletManager.Instance.GetPossessWalletData().Concat(equipment)
            .Concat(cWalletManager.Instance.GetPossessItemData())
            .Where(icon => icon.GetPossNum() > 0 && !m_dontDispItemRids.Contains(cWalletManager.CreateRid(icon)));
    }

    static bool IsDispIcon(MainState tab, cIconKeysData icon) => icon switch
    {
        cIconKeysDataWallet wallet => tab == MainState.Item && !wallet.WalletData.ExcludeFromItem,
        cIconKeysDataEquip => tab == MainState.Equipment,
        cIconKeysDataExSkillKey => tab == MainState.Item,
        cIconKeysDataItem item => tab == TabOf(item.ItemData.Id),
        _ => false,
    };

    static MainState TabOf(string item) =>
        item.StartsWith(SpecialItem, StringComparison.Ordinal) ? MainState.Item
        : item.StartsWith(Shard, StringComparison.Ordinal) ? MainState.Equipment : MainState.Material;

    cIconBase CreateCell()
    {
        var cell = m_contentOrigin.Object.Copy(m_scroll.GetContent()).Get<cIconBase>()!;
        cell.OnIconSelectAction = OnIconSelect;
        cell.OnIconLongSelectAction = static icon => icon.OpenSimpleDetailPage();
        return cell;
    }

    static void Show(cIconBase cell, cIconKeysData icon)
    {
        cell.Setup(icon);
        (cell.GetIcon() as ItemIcon)?.SetItemCount(
            eItemIconFaceType.Count, ItemIcon.CountFormat.Count, icon.GetPossNum(), 0);
    }

    /// <summary>A tap does nothing for currencies and keys. A long press describes them.</summary>
    void OnIconSelect(cIconKeysData icon)
    {
        if (icon is cIconKeysDataWallet wallet)
        {
            if (CanBeUsed(wallet.WalletData.Rid)) OfferUse(wallet);
        }
        else if (icon is cIconKeysDataExSkillKey) return;
        else if (icon is not cIconKeysDataItem item || TabOf(item.ItemData.Id) != MainState.Item)
            icon.OpenSimpleDetailPage();
    }
}
