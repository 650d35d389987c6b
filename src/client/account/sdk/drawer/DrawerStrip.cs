namespace Vantor.Sdk;

/// <summary>The strip at the edge of the side menu by which it can be pulled.</summary>
public sealed class DrawerStrip : Component, IDrag, IDragEnd
{
    public event Action<PointerEvent>? Dragged;
    public event Action? Released;

    void IDrag.OnDrag(PointerEvent pointer) => Dragged?.Invoke(pointer);
    void IDragEnd.OnEndDrag(PointerEvent pointer) => Released?.Invoke();
}
