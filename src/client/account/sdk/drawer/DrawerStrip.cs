using kvo.engine.input;

namespace Vantor.Sdk;

/// <summary>The edge of the drawer by which it is pulled.</summary>
public sealed class DrawerStrip : Component, IDrag, IDragEnd
{
    public event Action<PointerEvent>? Dragged;
    public event Action? Released;

    void IDrag.OnDrag(PointerEvent pointer) => Dragged?.Invoke(pointer);
    void IDragEnd.OnEndDrag(PointerEvent pointer) => Released?.Invoke();
}
