using System.Globalization;

namespace kvo.client.player;

/// <summary>
/// An ability that units can be given, with how many of it there are. Lists of them sort their rows by what is said
/// here.
/// </summary>
public sealed class AttachAbilityContent : Component, ISortData
{
    const string PicturePath = "ImgData/Ability/Ability_{0}.png";

    [Template] TextLabel? m_title = null;
    [Template] TextLabel? m_name = null;

    /// <summary>The label for all that there are, also those that units carry.</summary>
    [Template] TextLabel? m_poss = null;

    /// <summary>The label for those that are free.</summary>
    [Template] TextLabel? m_now = null;
    [Template] TextLabel? m_acquirableCountText = null;
    [Template] TextLabel? m_probabilityText = null;
    [Template] ImageView? m_backimage = null;
    [Template] ImageView? m_acquirableCountImage = null;
    [Template] ImageView? m_picture = null;
    Action<cAbilityData, long>? m_onDecideAction;
    long m_possNum;

    public cAbilityData Data { get; private set; } = new();

    /// <param name="poss">How many are free.</param>
    /// <param name="use">How many units carry.</param>
    /// <param name="onDecideAction">Gets the ability and how many are free.</param>
    /// <param name="acquirableCount">How many can still be won, where that is limited; else below 0.</param>
    /// <param name="probability">The chance to win it, where that isn't certain.</param>
    public void Setup(cAbilityData data, long poss, long use, Action<cAbilityData, long>? onDecideAction = null,
        string? backImagePath = null, int acquirableCount = -1, string? probability = null)
    {
        Data = data;
        m_onDecideAction = onDecideAction;
        m_possNum = poss;
        m_title.Write(data.name);
        m_name.Write(data.text);
        m_poss.Write(poss + use);
        m_now.Write(poss > 0 ? poss.ToString(CultureInfo.InvariantCulture) : cTextUtl.Lacking("0"));
        if (!string.IsNullOrEmpty(backImagePath)) cImageUtl.LoadStockOfImageSprite(m_backimage, backImagePath);
        cImageUtl.LoadStockOfImageSprite(m_picture, string.Format(CultureInfo.InvariantCulture, PicturePath, data.id));
        if (acquirableCount >= 0)
        {
            m_acquirableCountText.Write(acquirableCount);
            cObjUtl.SetActiveExpand(m_acquirableCountImage, true);
        }
        m_probabilityText.Write(probability ?? "");
        cObjUtl.SetActiveExpand(m_probabilityText, !string.IsNullOrEmpty(probability));
    }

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
    /// The place in the list: abilities made for the unit come first, then those for everybody. Without a unit those
    /// that aren't for everybody come first.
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
