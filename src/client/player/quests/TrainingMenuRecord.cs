namespace kvo.client.player;

/// <summary>
/// The training menus that the player has chosen last for each quest. They are forgotten at the title.
/// </summary>
public sealed class TrainingMenuRecord
{
    readonly Dictionary<int, int[]> trainingMenuIdMap = [];

    /// <summary>Whether the player looks at the map of a training instead of its menus.</summary>
    public bool IsMapShown { get; set; }

    public void Save(int questId, IEnumerable<int> trainingMenuIds) =>
        trainingMenuIdMap[questId] = [.. trainingMenuIds];
    public IReadOnlyList<int> Load(int questId) => trainingMenuIdMap.GetValueOrDefault(questId) ?? [];
}
