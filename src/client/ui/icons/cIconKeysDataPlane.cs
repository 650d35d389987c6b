namespace kvo.client.ui;

/// <summary>Shows a template as it is, without pictures of its own.</summary>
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

    /// <summary>It stands for nothing, so no two of them stand for the same thing.</summary>
    public override bool Equals(cIconKeysData? data) => false;
    public override IComparable GetComparison(eSortType sortType) => 0;
}
