namespace kvo.client.player;

/// <summary>
/// The icon of a unit among the stories, with a mark for each of its own that is lit when it is open.
/// </summary>
public sealed class NovelUnitIcon : UnitIconBase
{
    /// <summary>The unit's own stories, by the number of their event.</summary>
    static readonly int[] Stories = [1, 2, 3];

    [Template] cIconPartsStory m_face = null!;

    public void DrawStoryContent(bool attention, bool[]? storyStates) => m_face.Setup(attention, storyStates ?? []);

    protected override void SetData(cIconKeysDataUnit unit)
    {
        base.SetData(unit);
        int[] open = UnitCommonDataManager.Instance.GetOpenInteractIndices((unit.UnitData as PlayerData)?.Rank ?? 0);
        DrawStoryContent(attention: false, [.. Stories.Select(open.Contains)]);
    }
}
