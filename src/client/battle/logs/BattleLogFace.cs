using System.Globalization;
using ServerData;

namespace kvo.client.battle;

/// <summary>A unit that took part in a recorded battle, as it was then.</summary>
public sealed class BattleLogFace : Component
{
    [Template] cIcon m_icon = null!;
    [Template] TextLabel m_level = null!;

    public void Setup(BattleLogInfo.Unit? unit, bool isBom)
    {
        var data = unit == null ? null : CreateData(unit, isBom);
        Object.IsActive = data != null;
        if (data == null) return;

        var record = new cIconKeysDataUnit(isBom ? eIconType.PlayerBom : eIconType.DeckUnit, data, data.Id);
        m_icon.Setup(record.BackPath, record.IconPath, record.FramePath, effectPath: null);
        m_level.Text = unit!.Level.ToString(CultureInfo.InvariantCulture);
    }

    static CharacterDataBase? CreateData(BattleLogInfo.Unit unit, bool isBom) => isBom
        ? GameDataFactory.Instance.CreateBomData(unit.Id)
        : GameDataFactory.Instance.CreatePlayerData(
            new UnitBasisData(new PlayerUnit { cardId = unit.Id, skinId = unit.SkinId }), isRental: false);
}
