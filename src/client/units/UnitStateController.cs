namespace kvo.client.units;

/// <summary>The unit screens of the home: so far only how others ask for them.</summary>
public abstract class UnitStateController : WindowStateController
{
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
}
