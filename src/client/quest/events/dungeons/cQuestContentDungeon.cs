namespace kvo.client.quest;

/// <summary>A cave in the list, with the ability that can be won there.</summary>
public sealed class cQuestContentDungeon : cQuestContent
{
    [Template] cQuestDetailDungeon m_prize = null!;

    public override void Setup(cQuestContentData data)
    {
        base.Setup(data);
        m_prize.Setup(data.Data, isActive: true);
    }
}
