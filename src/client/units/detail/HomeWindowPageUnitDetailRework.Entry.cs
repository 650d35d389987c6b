namespace kvo.client.units;

public sealed partial class HomeWindowPageUnitDetailRework
{
    const string TemplatePath = "UI/Unit/Unit_Detail_Rework.prefab";

    /// <summary>Opens one of the player's own units.</summary>
    /// <param name="registIndex">The number of the player's unit.</param>
    /// <param name="getShiftFunction">Returns the record that lies this many places further in the list. Without it
    /// there are no arrows.</param>
    /// <param name="callback">Called with the page when it is open.</param>
    /// <param name="canChange">False where the unit can only be looked at.</param>
    public static Routine? Open(int registIndex, Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction,
        Action<HomeWindowPageUnitDetailRework>? callback = null, bool isOrigin = false, bool ignoreIfExists = false,
        bool canChange = true)
    {
        if (GameDataFactory.Instance.CreatePossUnitFromInvId(registIndex) is not { } unit) return null;

        return Create(page =>
        {
            page.IsOrigin = isOrigin;
            page.Init(new cIconKeysDataUnit(eIconType.Unit, unit, registIndex),
                GameDataFactory.Instance.CreatePossUnitFromInvId, getShiftFunction);
            page.m_SkinChange.Object.IsActive = !isOrigin;
            if (!canChange) page.RestrictionUnitCustomSetting(false);
            UserData.Instance.HaveSeenFace(eBattleObjectType.Character, registIndex);
            page.OpenInFront();
            callback?.Invoke(page);
        }, ignoreIfExists);
    }

    /// <summary>Opens any unit to look at, such as a friend's.</summary>
    /// <param name="isShiftCharaId">Whether the list holds cards instead of the player's units.</param>
    public static Routine? Open(PlayerData playerData,
        Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction = null, bool isShiftCharaId = false,
        Action<HomeWindowPageUnitDetailRework>? callback = null, bool isOrigin = false, bool ignoreIfExists = false) =>
        OpenMinimum(playerData, getShiftFunction, isShiftCharaId, page =>
        {
            page.IsOrigin = isOrigin;
            page.OpenInFront();
            callback?.Invoke(page);
        }, ignoreIfExists);

    /// <summary>Loads the same page, but leaves opening it to the callback.</summary>
    public static Routine? OpenMinimum(PlayerData playerData,
        Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction, bool isShiftCharaId,
        Action<HomeWindowPageUnitDetailRework> callback, bool ignoreIfExists = false) => Create(page =>
    {
        var factory = GameDataFactory.Instance;
        page.Init(new cIconKeysDataUnit(eIconType.PictureUnit, playerData, playerData.Id),
            isShiftCharaId ? factory.CreatePlayerData : factory.CreatePossUnitFromInvId, getShiftFunction);
        page.RestrictionUnitCustomSetting(false);
        callback(page);
    }, ignoreIfExists);

    static Routine? Create(Action<HomeWindowPageUnitDetailRework> setup, bool ignoreIfExists) =>
        WindowPageManager.Instance.CreateWindowAsync(
            TemplatePath, setup, ignoreIfStateChanged: true, ignoreIfExists: ignoreIfExists);
}
