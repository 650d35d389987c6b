namespace kvo.client.units;

/// <summary>The unit screens of the home: the list of all that the player has, and from there each of them.</summary>
public sealed class UnitStateController : WindowStateController
{
    /// <summary>The window that opens at once for the unit that a command names.</summary>
    public enum MainState { None = 0, Reinforce = 1, Equipment = 2 }

    /// <param name="data">The unit to begin with.</param>
    public sealed class StateCmd(MainState key, PlayerData? data, bool openDetail,
        int equipSlotId = -1) : WindowStateManager.SceneStateCmd(eHomeStateData.Unit)
    {
        public MainState Key => key;
        public PlayerData? Data => data;
        public bool OpenDetail => openDetail;
        public int EquipSlotId => equipSlotId;
    }

    const string TemplatePath = "UI/Unit/Unit_Select.prefab";
    const int Hierarchy = 10;

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command) =>
        WindowPageManager.Instance.CreateWindowAsync<cUnitStatePageUnitSelect>(TemplatePath, page =>
        {
            page.Setup(command as StateCmd ?? new StateCmd(MainState.None, data: null, openDetail: false));
            ActChangeMainState(page, Hierarchy, isBackToHome: true, WindowPageManager.Adjunct.BackAndHeaderTitle);
        }, ignoreIfStateChanged: true);

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;
}
