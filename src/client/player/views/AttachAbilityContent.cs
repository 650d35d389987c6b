namespace kvo.client.player;

/// <summary>
/// An ability that units can carry, with its number. Lists sort their rows by the values of this class.
/// </summary>
public sealed class AttachAbilityContent : Component, ISortData, IFilteredGear
{
    const string PicturePath = "ImgData/Ability/Ability_{0}.png";

    [Template] TextLabel? m_title = null;
    [Template] TextLabel? m_name = null;

    /// <summary>The label for the total number, including those that units carry.</summary>
    [Template] TextLabel? m_poss = null;

    /// <summary>The label for the number of free ones.</summary>
    [Template] TextLabel? m_now = null;
    [Template] TextLabel? m_acquirableCountText = null;
    [Template] TextLabel? m_probabilityText = null;
    [Template] ImageView? m_backimage = null;
    [Template] ImageView? m_acquirableCountImage = null;
    [Template] ImageView? m_picture = null;

    /// <summary>Chooses the ability, where that is possible.</summary>
    [Template] Button? m_chooseButton = null;
    Action<cAbilityData, long>? m_onDecideAction;
    long m_possNum;

    public cAbilityData Data { get; private set; } = new();
    int IFilteredGear.Rarity => Data.rarity;

    /// <param name="poss">How many are free.</param>
    /// <param name="use">How many are carried by units.</param>
    /// <param name="onDecideAction">Called with the ability and the number of free ones.</param>
    /// <param name="acquirableCount">How many can still be won; negative if there is no limit.</param>
    /// <param name="probability">The chance to win it; null if it is certain.</param>
    public void Setup(cAbilityData data, long poss, long use, Action<cAbilityData, long>? onDecideAction = null,
        string? backImagePath = null, int acquirableCount = -1, string? probability = null)
    {
        Data = data;
        m_onDecideAction = onDecideAction;
        m_possNum = poss;
        m_title?.Text = data.name;
        m_name?.Text = data.text;
        cTextUtl.SetText(m_poss, poss + use);
        m_now?.Text = poss > 0 ? poss.ToString() : cTextUtl.Lacking("0");
        if (!string.IsNullOrEmpty(backImagePath)) cImageUtl.LoadStockOfImageSprite(m_backimage, backImagePath);
        cImageUtl.LoadStockOfImageSprite(m_picture, string.Format(PicturePath, data.id));
        if (acquirableCount >= 0)
        {
            cTextUtl.SetText(m_acquirableCountText, acquirableCount);
            cObjUtl.SetActiveExpand(m_acquirableCountImage, true);
        }
        m_probabilityText?.Text = probability ?? "";
        cObjUtl.SetActiveExpand(m_probabilityText, !string.IsNullOrEmpty(probability));
    }

    /// <param name="reason">Why the ability can't be chosen; null if it can.</param>
    public void AllowUnless(eMessage? reason) => m_chooseButton?.AllowUnless(reason);

    public void OnDecideButton() => m_onDecideAction?.Invoke(Data, m_possNum);

    public IComparable GetComparison(eSortType sortType, ISearchContext? context) => sortType switch
    {
        eSortType.Rarity => Data.rarity,
        eSortType.Name => Data.kana,
        eSortType.PossCount => m_possNum,
        eSortType.Remaining => m_possNum > 0,
        eSortType.Availability => GetSubSkillPriority(context),
        _ => 0,
    };

    /// <summary>
    /// The position in the list. When a unit is chosen, abilities made for it come first, followed by those for
    /// everybody. Otherwise those for certain units come first.
    /// </summary>
    public int GetSubSkillPriority(ISearchContext? context)
    {
        if (context is not SubSkillSearchContext search
            || AbilityDataBase.Instance.GetAttachAbilityData(Data.id) is not { } ability)
            return 0;
        if (search.SelectedUnit == null) return ability.HasRestriction ? 1 : 0;
        if (!ability.HasRestriction) return 1;
        return (search.SelectedUnit.UnitData as PlayerData)?.CanAttachSubSkill(ability) == true ? 2 : 0;
    }
}
