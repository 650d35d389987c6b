namespace kvo.engine.ui;

/// <summary>What the layout asks to put itself or its children in order.</summary>
interface ILaidOut
{
    /// <summary>Sets sizes and places if something they follow from has changed since; says whether it had.</summary>
    bool Refresh();
}
