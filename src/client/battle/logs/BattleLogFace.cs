using ServerData;

namespace kvo.client.battle;

/// <summary>A unit that took part in a recorded battle, as it was then.</summary>
public sealed class BattleLogFace : Component
{
    [Template] cIcon m_icon = null!;
    [Template] TextLabel m_level = null!;

    /// <summary>The icon of a fighter in the battle; null for an empty place.</summary>
    public static cIconKeysDataUnit? IconOf(BattleLogInfo.Unit? unit, bool isBom) =>
        unit != null && CreateData(unit, isBom) is { } data
            ? new cIconKeysDataUnit(isBom ? eIconType.PlayerBom : eIconType.DeckUnit, data, data.Id) : null;

    public void Setup(BattleLogInfo.Unit? unit, bool isBom)
    {
        var icon = IconOf(unit, isBom);
        Object.IsActive = icon != null;
        if (icon == null) return;

        m_icon.Setup(icon.BackPath, icon.IconPath, icon.FramePath, effectPath: null);
        cTextUtl.SetText(m_level, unit!.Level);
    }

    static CharacterDataBase? CreateData(BattleLogInfo.Unit unit, bool isBom) => isBom
        ? GameDataFactory.Instance.CreateBomData(unit.Id)
        : GameDataFactory.Instance.CreatePlayerData(
            new UnitBasisData(new PlayerUnit { cardId = unit.Id, skinId = unit.SkinId }), isRental: false);
}
