namespace kvo.client.flow;

/// <summary>The entry of a quest in a list.</summary>
/// <param name="size">The size of its row, with the gap below it.</param>
public sealed class cQuestContentData(QuestData quest, Vector2 size) : IRecycleScrollNode
{
    public static readonly Vector2 DEFAULT_ICON_SIZE = new(425f, 110f);

    public QuestData Data => quest;
    public bool Selected { get; set; }

    public Vector2 GetNodeSize() => size;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
