namespace kvo.battle;

/// <summary>
/// The figures of everybody who can come, without their pictures: blows fall where their motions say. All are here
/// before the first step, so that no battle depends on what was loaded in time.
/// </summary>
[NotState]
public sealed class FigureSet
{
    readonly Dictionary<(int ResourceId, CharacterType.DrawIllust Illust), SkeletonData> m_figures = [];

    public void Add(int resourceId, CharacterType.DrawIllust illust, SkeletonData figure) =>
        m_figures[(resourceId, illust)] = figure;

    /// <summary>Null for somebody who isn't drawn as a figure.</summary>
    public SkeletonData? Find(CharacterDataBase data) =>
        m_figures.GetValueOrDefault((data.ResourceId, data.SdCharaDrawIllust));
}
