namespace kvo.markup;

/// <summary>An object that shows a text with pictures and links among its lines.</summary>
public interface IGameObjectMarkup
{
    string Text { get; }
}

public sealed class GameObjectMarkup(string text) : IGameObjectMarkup
{
    public string Text { get; set; } = text;
}
