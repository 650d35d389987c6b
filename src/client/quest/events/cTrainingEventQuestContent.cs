namespace kvo.client.quest;

/// <summary>A training in the list, with the highest rank that the player has beaten.</summary>
public sealed class cTrainingEventQuestContent : cQuestContent
{
    [Template] TextLabel maxRankText = null!;

    public override void Setup(cQuestContentData data)
    {
        base.Setup(data);
        cTextUtl.SetText(maxRankText, data.Data.TrainingEventMaxRank);
    }
}
