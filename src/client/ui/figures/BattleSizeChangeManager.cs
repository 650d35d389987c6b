using kvo.engine.colliders;

namespace kvo.client.ui;

/// <summary>
/// Changes sizes on large maps, which are shown smaller. Fighters grow and shrink with the rate; what hangs on them to
/// be read, such as life bars, keeps its size on the screen, and some of it also when the player zooms. Tags say which
/// is which.
/// </summary>
public static class BattleSizeChangeManager
{
    const string DefaultTagName = "Untagged";
    const string ChangeSizeTagName = "LargeSize";
    const string ImmutableSizeTagName = "ImmutableSize";
    const string ImmutableSizeIncludeZoomTagName = "ImmutableSizeIncludeZoom";
    const float SmallestRate = 0.01f;

    static float mSizeRate = 1f;
    static bool mIsForgottenAtEnd;

    public static float GetSizeRate => mSizeRate;

    public static void SetSizeRate(float rate)
    {
        ForgetAtEnd();
        mSizeRate = MathF.Max(SmallestRate, rate);
        UpdateSizeRate();
    }

    /// <summary>Applies the present rate. Call it after every change of the zoom as well.</summary>
    public static void UpdateSizeRate()
    {
        if (SceneChanger.Exists && Life.IsAlive(SceneChanger.Instance.GetNowScene()))
            Update(SceneChanger.Instance.GetNowScene().Object);
    }

    public static void RegisterSize(SceneObject target)
    {
        target.Tag = ChangeSizeTagName;
        LargeSizeUpdate(target);
    }

    public static void RegisterImmutableSize(SceneObject target)
    {
        SetImmutableSizeTag(target);
        ImmutableSizeUpdate(target, includeZoom: false);
    }

    public static void ResetTag(SceneObject target) => target.Tag = DefaultTagName;
    public static void SetImmutableSizeTag(SceneObject target) => target.Tag = ImmutableSizeTagName;

    public static void LargeSizeUpdate(SceneObject target)
    {
        target.Place.LocalScale = new Vector3(mSizeRate, mSizeRate, target.Place.LocalScale.Z);
        if (target.Get<BoxCollider>() is { } box) box.Size = new Vector2(1f / mSizeRate);
        foreach (var child in target.Children) UpdateImmutable(child);
    }

    public static void ImmutableSizeUpdate(SceneObject target, bool includeZoom)
    {
        float scale = includeZoom ? Zoom : 1f;
        for (var above = target.Parent; above != null; above = above.Parent)
            if (above.Tag == ChangeSizeTagName) scale /= mSizeRate;
        target.Place.LocalScale = new Vector3(scale, scale, target.Place.LocalScale.Z);
    }

    /// <summary>Forgets everything when the game ends. It is enough to ask for that once.</summary>
    static void ForgetAtEnd()
    {
        if (mIsForgottenAtEnd) return;

        mIsForgottenAtEnd = true;
        GameHost.AtEnd(static () => (mSizeRate, mIsForgottenAtEnd) = (1f, false));
    }

    static float Zoom => Camera.Main?.Get<CameraAdjuster>()?.GetOrthographicRateScale().X ?? 1f;

    static void Update(SceneObject from)
    {
        foreach (var child in from.Children)
        {
            if (child.Tag == ChangeSizeTagName) LargeSizeUpdate(child);
            else UpdateTagged(child);
            Update(child);
        }
    }

    static void UpdateImmutable(SceneObject target)
    {
        UpdateTagged(target);
        foreach (var child in target.Children) UpdateImmutable(child);
    }

    static void UpdateTagged(SceneObject target)
    {
        if (target.Tag is ImmutableSizeTagName or ImmutableSizeIncludeZoomTagName)
            ImmutableSizeUpdate(target, target.Tag == ImmutableSizeIncludeZoomTagName);
    }
}
