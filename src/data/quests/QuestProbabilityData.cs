namespace kvo.database;

/// <summary>The picture for a range of chances.</summary>
public sealed class QuestProbabilityData
{
    int imageId;
    int minProbabilityRate;
    int maxProbabilityRate; // percent, both ends belong to it

    public int ImageId => imageId;

    public bool IsWithinProbability(int probability) =>
        probability >= minProbabilityRate && probability <= maxProbabilityRate;
}
