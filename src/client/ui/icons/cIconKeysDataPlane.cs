namespace kvo.client.ui;

/// <summary>An icon that shows its template unchanged.</summary>
public sealed class cIconKeysDataPlane(eIconType type) : cIconKeysData(type)
{
    public override string BackPath => "";
    public override string IconPath => "";
    public override string FramePath => "";
    public override string EffectPath => "";
    public override string IconName => "";
    public override int RarityId => 0;
    public override string GetIconName() => "";
    public override long GetPossNum() => 1;
    public override long GetMaxPossNum() => 1;
    public override string GetText() => "";

    /// <summary>The icon stands for nothing, so no two of them are equal.</summary>
    public override bool Equals(cIconKeysData? data) => false;
    public override IComparable GetComparison(eSortType sortType) => 0;
}
