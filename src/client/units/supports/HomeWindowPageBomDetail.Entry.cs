namespace kvo.client.units;

public sealed partial class HomeWindowPageBomDetail
{
    /// <summary>Opens one of the player's own support units.</summary>
    /// <param name="getShiftFunction">Returns the record that lies this many places further in the list. Without it
    /// there are no arrows.</param>
    public static Routine? Open(int registIndex, Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction,
        Action<HomeWindowPageBomDetail>? callback = null, bool ignoreIfExists = false) =>
        GameDataFactory.Instance.CreatePossBomFromInvId(registIndex) is not { } bom ? null : Create(page =>
    {
        page.Init(new cIconKeysDataUnit(eIconType.Unit, bom, registIndex),
            GameDataFactory.Instance.CreatePossBomFromInvId, getShiftFunction);
        UserData.Instance.HaveSeenFace(eBattleObjectType.Bom, registIndex);
        page.OpenInFront();
        callback?.Invoke(page);
    }, ignoreIfExists);

    /// <summary>Opens any support unit to look at.</summary>
    public static Routine? Open(PlayerData bom, Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction = null,
        bool ignoreIfExists = false) => Create(page =>
    {
        page.Init(new cIconKeysDataUnit(eIconType.PictureUnit, bom, bom.Id),
            GameDataFactory.Instance.CreateBomData, getShiftFunction);
        page.RestrictionUnitCustomSetting(false);
        page.OpenInFront();
    }, ignoreIfExists);

    static Routine? Create(Action<HomeWindowPageBomDetail> setup, bool ignoreIfExists) =>
        WindowPageManager.Instance.CreateWindowAsync(
            "UI/Unit/Bom_Detail.prefab", setup, ignoreIfStateChanged: true, ignoreIfExists: ignoreIfExists);
}
