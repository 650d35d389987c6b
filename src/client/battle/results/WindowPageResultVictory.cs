namespace kvo.client.battle;

/// <summary>The animation between a victory and its summary. There may be one for each number of stars.</summary>
public sealed class WindowPageResultVictory : Component
{
    public sealed class AnimationAssetSet
    {
        public int rank;
        public TimelinePlayer animation = null!;
    }

    [Template] AnimationAssetSet[] m_animationAssets = [];

    public void Setup(bool showAnimation, Action callback)
    {
        ResultAnimation.PlaceInFront(Object);
        var own = showAnimation ? Array.Find(m_animationAssets, static set => set.rank == BattleStars.Count) : null;
        ResultAnimation.Play(Object, own?.animation, callback);
    }
}
