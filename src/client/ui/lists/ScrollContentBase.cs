namespace kvo.client.ui;

/// <summary>Base of the cells of a list.</summary>
/// <typeparam name="T">The kind of entry that they show.</typeparam>
public abstract class ScrollContentBase<T> : Component, IScrollContent
{
    public virtual bool IsVisible => IsAlive && Object.IsActive;

    public virtual void Show() => cObjUtl.SetActiveExpand(this, true);
    public virtual void Hide() => cObjUtl.SetActiveExpand(this, false);
    public virtual void SetPosition(Vector2 position) => Place.LocalPosition = new Vector3(position, 0f);
}
