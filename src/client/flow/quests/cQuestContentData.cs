namespace kvo.client.flow;

/// <summary>A quest's place in a list.</summary>
/// <param name="size">Of its row, with the gap below it.</param>
public sealed class cQuestContentData(QuestData quest, Vector2 size) : IRecycleScrollNode
{
    public static readonly Vector2 DEFAULT_ICON_SIZE = new(425f, 110f);

    public QuestData Data => quest;
    public bool Selected { get; set; }

    public Vector2 GetNodeSize() => size;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
