namespace kvo.client.ui;

/// <summary>An entry of a long list. Only what can be seen gets an object on the screen.</summary>
public interface IRecycleScrollNode
{
    Vector2 GetNodeSize();

    /// <summary>How many places it takes in its row.</summary>
    int GetLineSize();

    /// <summary>Whether it is left out.</summary>
    bool IsExclude();
}
