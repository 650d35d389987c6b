namespace kvo.engine.ui;

/// <summary>A component whose own place or whose children depend on the layout.</summary>
interface ILaidOut
{
    /// <summary>Updates sizes and places if something has changed. True when something had.</summary>
    bool Refresh();
}
