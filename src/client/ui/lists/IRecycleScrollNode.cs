namespace kvo.client.ui;

/// <summary>An entry of a long list. Only visible entries have an object on the screen.</summary>
public interface IRecycleScrollNode
{
    Vector2 GetNodeSize();

    /// <summary>How many places it takes in its row.</summary>
    int GetLineSize();

    /// <summary>Whether the list leaves it out.</summary>
    bool IsExclude();
}
