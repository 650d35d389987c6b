namespace kvo.client.gacha;

/// <summary>The draw screens of the home: so far only how others ask for them.</summary>
public abstract class GachaStateController : WindowStateController
{
    /// <param name="id">The banner to show first, if any.</param>
    public sealed class StateCmd(string? id) : WindowStateManager.SceneStateCmd(eHomeStateData.Gacha)
    {
        public string? Id => id;
    }
}
