/*
 * Loads the player's units into the list on the first frame, then shows one of them in the slot,
 * the status and the figure. Select does this for the preset unit and is also the list's handler
 * for a selected icon, so the widgets change together. The cost icon is filled separately and
 * doesn't depend on the selection.
 */
using Filter;
using kvo.battle;
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.scene;

namespace kvo.app.gallery;

/// <summary>
/// Fills the widgets of units like a page of the game: a list, one selected unit with its description, and one grey
/// icon.
/// </summary>
sealed class UnitShow : Component
{
    /// <summary>
    /// Chosen and Unfit are indexes from zero into the player's units, so at least five units are
    /// needed, or the indexer throws.
    /// </summary>
    const int Chosen = 4, Unfit = 1, FigureOrder = 1200;

    [Template] HomeSummonIconController m_list = null!;
    [Template] StandingPicture m_figure = null!;
    [Template] cUnitStatusView m_status = null!;
    [Template] UnitSlotIcon m_slot = null!;
    [Template] CostIcon m_cost = null!;

    protected override void OnFirstFrame()
    {
        m_list.Setup(eHomeScrollViewType.Normal, SearchContextFactory.CreateDeckUnitSearchContext());
        // The query is stored as a list because a lazy one would create new records on each pass,
        // and the change to Selectable below would be lost.
        List<cIconKeysDataUnit> units = [.. UserData.Instance.GetAllPossUnitData()
            .Select(static unit => new cIconKeysDataUnit(eIconType.UnitList,
                GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!, unit.InvId))];
        units[Unfit].Selectable = false;
        m_list.SetData(new HomeSummonIconController.AddInfo
        {
            IconData = units,
            RemoveFlag = true,
            DropoffFunction = static record => !record.Selectable,
            IconSelectAction = record => Select((cIconKeysDataUnit)record),
            DrawIconFunction = Draw,
        });
        Select(units[Chosen]);

        var gold = cWalletManager.Instance.CreateIconData("wallet.unit_exp.firefly_s")!;
        m_cost.Setup(gold, costValue: 10, gold.GetPossNum());
    }

    /// <summary>
    /// A cell whose icon is missing or is no UnitIcon stays as it is.
    /// </summary>
    static void Draw(cIconBase cell) => (cell.GetIcon() as UnitIcon)?.ShowOwn(0, eUnitIconFaceType.Level);

    void Select(cIconKeysDataUnit unit)
    {
        m_list.SelectIcon(unit);
        m_slot.Setup(unit);
        m_status.Setup((PlayerData)unit.UnitData);
        m_figure.Show(unit.UnitData.ResourceId, orderInLayer: FigureOrder);
    }
}
