namespace kvo.client.units;

/// <summary>The deck screens of the home: so far only how others ask for them.</summary>
public abstract class DeckStateController : WindowStateController
{
    public sealed class StateCmd() : WindowStateManager.SceneStateCmd(eHomeStateData.Deck);
}
