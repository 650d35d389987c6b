namespace kvo.client.player;

/// <summary>
/// The icon of a unit on the story page. It has a mark for each of the unit's own stories, which is lit if the story
/// can be read.
/// </summary>
public sealed class NovelUnitIcon : UnitIconBase
{
    /// <summary>The unit's own stories, by their event number.</summary>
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
