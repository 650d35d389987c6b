namespace kvo.client.player;

/// <summary>
/// The training menus that the player has chosen last for each quest. They are forgotten at the title.
/// </summary>
public sealed class TrainingMenuRecord
{
    readonly Dictionary<int, int[]> trainingMenuIdMap = [];

    public void Save(int questId, IEnumerable<int> trainingMenuIds) =>
        trainingMenuIdMap[questId] = [.. trainingMenuIds];
    public IReadOnlyList<int> Load(int questId) => trainingMenuIdMap.GetValueOrDefault(questId) ?? [];
}
