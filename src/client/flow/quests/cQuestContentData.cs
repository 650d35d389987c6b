namespace kvo.client.flow;

/// <summary>A quest's place in a list.</summary>
public sealed class cQuestContentData(QuestData quest) : IRecycleScrollNode
{
    public static readonly Vector2 DEFAULT_ICON_SIZE = new(425f, 110f);

    public QuestData Data => quest;
    public bool Selected { get; set; }

    public Vector2 GetNodeSize() => DEFAULT_ICON_SIZE;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
