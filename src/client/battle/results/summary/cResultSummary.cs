using ServerData;

namespace kvo.client.battle;

/// <summary>
/// All results of a run on one small panel, without the animations of <see cref="WindowPageResultSummary"/>. No screen
/// opens it yet.
/// </summary>
public sealed class cResultSummary : WindowCreatePage
{
    public const string TemplatePath = "UI/Result/Result_Panel.prefab";

    static readonly Color Missing = Color.Parse("#8E93AD");

    /// <summary>What the stars add to the gold, in percent, from none to all of them.</summary>
    static readonly int[] GoldRates = [100, 100, 120, 150];

    [Template] TextLabel m_rank = null!;
    [Template] TextLabel m_nextRank = null!;

    /// <summary>It is as wide as the part of the rank that is done.</summary>
    [Template] SceneObject m_expBar = null!;
    [Template] SceneObject[] m_delegateObjects = [];
    [Template] SceneObject[] m_victoryObjects = [];
    [Template] Graphic[] m_stars = [];
    [Template] TextLabel m_delegateCount = null!;
    [Template] SceneObject m_itemContent = null!;

    /// <summary>Copied for each reward.</summary>
    [Template] cIconBase m_itemBase = null!;
    [Template] TextLabel m_gold = null!;
    [Template] SceneObject m_bonusContent = null!;
    [Template] SceneObject m_goldBonusRate120 = null!;
    [Template] SceneObject m_goldBonusRate150 = null!;

    // The equipment that the player is looking for.
    [Template] SceneObject m_itemCountContent = null!;
    [Template] cIconBase m_itemSlot = null!;
    [Template] TextLabel m_itemCount = null!;
    [Template] Button m_delegateButton = null!;

    Action m_onFinishButton = null!;
    Action<bool> m_onRetryButton = null!;
    Action m_onDelegateButton = null!;

    /// <param name="gold">What the run has brought before the stars count.</param>
    /// <param name="onRetryButton">Called with whether the run costs what the quest costs.</param>
    public void Setup(cResultData data, int stars, long gold, Action onFinishButton, Action<bool> onRetryButton,
        Action onDelegateButton)
    {
        (m_onFinishButton, m_onRetryButton, m_onDelegateButton) = (onFinishButton, onRetryButton, onDelegateButton);
        bool isDelegated = data.CallType == eResultPagePrefabData.Delegate;
        foreach (var part in m_delegateObjects) part.IsActive = isDelegated;
        foreach (var part in m_victoryObjects) part.IsActive = data.CallType == eResultPagePrefabData.Victory;
        m_delegateCount.Text = string.Format(m_delegateCount.Text, data.TryNum);
        // Only quests with all stars can be left to the units.
        ShowStars(isDelegated ? GameSystem.MaxEvaluation : stars, gold);
        foreach (var (_, item) in data.GetRewardsWithType()) AddReward(item);
        UserData.Instance.ClearDropItem();
        ShowRank();
        m_delegateButton.Interactable =
            QuestDataBase.Instance.GetDataFromId(data.Res.quest_id).Rank == GameSystem.MaxEvaluation;
        ShowTarget(equipment: null, piece: null);
        AddFinishOpenFunction(static () => WindowPlayerRankupPage.UpdateRank(
            null, WindowPageController.ParentType.Result, CanvasOrder.TopPopup));
    }

    /// <summary>
    /// Shows how much the player has of the equipment that this quest is played for, or of its pieces.
    /// </summary>
    public void ShowTarget(EquipmentData? equipment, EquipmentData? piece)
    {
        m_itemSlot.Object.IsActive = m_itemCountContent.IsActive = equipment != null;
        if (equipment == null) return;

        var manager = EquipmentManager.Instance;
        m_itemSlot.Setup(new cIconKeysDataEquip(eIconType.ViewerEquip, piece ?? equipment));
        m_itemCount.Text = string.Format(m_itemCount.Text, manager.GetPossessCount((piece ?? equipment).Id),
            piece == null ? 1 : manager.GetGenerateNeedPieceCount(equipment.Id));
    }

    public void OnDecideButton()
    {
        Close();
        m_onFinishButton();
    }

    public void OnRetryButton() => m_onRetryButton(true);
    public void OnDelegateButton() => m_onDelegateButton();

    void ShowStars(int stars, long gold)
    {
        for (int i = 0; i < m_stars.Length; i++) m_stars[i].Color = i < stars ? Color.White : Missing;
        m_bonusContent.IsActive = stars > 1;
        m_goldBonusRate120.IsActive = stars == 2;
        m_goldBonusRate150.IsActive = stars == GameSystem.MaxEvaluation;
        cTextUtl.SetText(m_gold, gold * GoldRates[stars] / 100);
    }

    void AddReward(ItemData item)
    {
        if (cWalletManager.Instance.CreateIconData(item) is not { } icon) return;

        var cell = m_itemBase.Object.Copy(m_itemContent);
        cell.IsActive = true;
        cell.Get<cIconBase>()!.Setup(icon);
    }

    void ShowRank()
    {
        var user = UserData.Instance;
        cTextUtl.SetText(m_rank, user.Level);
        cTextUtl.SetText(m_nextRank, user.NextExp);
        m_expBar.Place.LocalScale = m_expBar.Place.LocalScale with { X = user.ExpPercentage / 100f };
    }
}
