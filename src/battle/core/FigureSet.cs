namespace kvo.battle;

/// <summary>
/// The figures of everybody who can appear, without their pictures. The rules need them, because their motions decide
/// when blows land. All are loaded before the first step, so that no battle depends on how fast something loads.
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
