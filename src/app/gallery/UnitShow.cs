using Filter;
using kvo.client.player;
using kvo.client.resources;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.scene;

namespace kvo.app.gallery;

/// <summary>Fills the widgets of units as a page of the game would: everybody, one chosen, one greyed out.</summary>
sealed class UnitShow : Component
{
    [Template] HomeSummonIconController m_list = null!;

    protected override void OnFirstFrame()
    {
        m_list.Setup(eHomeScrollViewType.Normal, SearchContextFactory.CreateDeckUnitSearchContext());
        List<cIconKeysDataUnit> units = [.. UserData.Instance.GetAllPossUnitData()
            .Select(static unit => new cIconKeysDataUnit(eIconType.UnitList, GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!, unit.InvId))];
        units[1].Selectable = false;
        m_list.SetData(new HomeSummonIconController.AddInfo
        {
            IconData = units,
            RemoveFlag = true,
            DropoffFunction = static record => !record.Selectable,
            IconSelectAction = m_list.SelectIcon,
            DrawIconFunction = static cell =>
            {
                if (cell.GetIcon() is not UnitIcon icon) return;

                icon.ShowFooterStatus(eUnitIconFaceType.Level);
                icon.UpdateStateText(true, 0);
                icon.DrawNewObject(UserData.Instance.IsNewface((cIconKeysDataUnit)cell.Data!));
            },
        });
        m_list.SelectIcon(units[4]);
    }
}
