using kvo.engine.drawing;

namespace kvo.engine.loop;

/// <summary>What fills the phases between the hooks.</summary>
public sealed partial class GameHost
{
    public DrawSystem Drawing { get; } = new();

    /// <summary>Measures and draws letters. The program sets it before the first scene; without one no text shows.</summary>
    public ITextShaper? TextShaper { get; set; }

    void RunColliders() { }

    void RunInput() { }

    void RunLayout() { }

    void RunDrawing() => Drawing.Run();

    void EndSystems() { }
}
