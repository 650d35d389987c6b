namespace kvo.client.ui;

/// <summary>A cell on the screen that shows different entries as the list scrolls.</summary>
public interface IScrollContent
{
    bool IsVisible { get; }
    void Show();
    void Hide();
    void SetPosition(Vector2 position);
}
