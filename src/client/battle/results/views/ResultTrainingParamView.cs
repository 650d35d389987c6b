namespace kvo.client.battle;

/// <summary>The difficulty that the player has chosen for a training battle.</summary>
public sealed class ResultTrainingParamView : Component
{
    [Template] TextLabel m_TrainingRank = null!;

    public void Setup(int rank) => cTextUtl.SetText(m_TrainingRank, rank);
}
