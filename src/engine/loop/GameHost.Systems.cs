using kvo.engine.drawing;

namespace kvo.engine.loop;

/// <summary>What fills the phases between the hooks.</summary>
public sealed partial class GameHost
{
    public DrawSystem Drawing { get; } = new();

    void RunColliders() { }

    void RunInput() { }

    void RunLayout() { }

    void RunDrawing() => Drawing.Run();

    void EndSystems() { }
}
