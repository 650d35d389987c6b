namespace kvo.database;

/// <summary>The pictures that tell players how likely a reward is.</summary>
public sealed class oQuestProbability : DataAsset
{
    public string ImagePath = ""; // {0}: the picture's id
    public int FirstProbabilityImageId;
    public List<QuestProbabilityData> QuestProbabilityDataList = [];

    /// <returns>Null when there is no picture.</returns>
    public string GetProbabilityImagePath(int probability, bool isFirst)
    {
        int? image = isFirst && probability > 99
            ? FirstProbabilityImageId
            : QuestProbabilityDataList.Find(band => band.IsWithinProbability(probability))?.ImageId;
        return image == null ? "" : string.Format(ImagePath, image);
    }
}
