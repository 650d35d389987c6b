namespace kvo.client.quest;

/// <summary>
/// Caves that cost a key: usual ones on the left, those behind golden doors on the right. The header shows the
/// player's keys.
/// </summary>
public sealed class cQuestStatePageDungeon : cQuestStatePageBase
{
    [Template] QuestViewController m_premiumScrollView = null!;

    /// <summary>Holds the keys. It is put into the header, which removes it when the page closes.</summary>
    [Template] SceneObject m_keys = null!;

    /// <summary>Shows how many keys of a kind the player has. Copied for each kind.</summary>
    [Template] CostView m_costKeyViewOrigin = null!;
    readonly List<(cIconKeysData Key, CostView View)> m_costKeyViews = [];

    public override void Setup(int chapterId, int questId, cHeader? header)
    {
        List<QuestData> normal = [.. QuestDataBase.Instance.GetQuest(eQuestCategory.NormalDungeon)];
        List<QuestData> premium = [.. QuestDataBase.Instance.GetQuest(eQuestCategory.PremiumDungeon)];
        m_quests = [.. normal, .. premium];
        ShowKeys(header);
        ListCaves(m_scrollView!, normal, m_premiumScrollView);
        ListCaves(m_premiumScrollView, premium, m_scrollView!);

        m_selectedQuest = m_quests.Find(quest => quest.Id == questId);
        if (m_selectedQuest != null) ListOf(m_selectedQuest).Select(m_selectedQuest);
        else m_scrollView!.FirstSelect();
        AddFinishOpenFunction(AnnounceRareAbility);
    }

    protected override void QuestDetailSetting(cQuestMapDetail detail)
    {
        var list = ListOf(detail.QuestData);
        detail.SetupShiftFunc(list.CanShift, list.GetShiftData);
    }

    QuestViewController ListOf(QuestData quest) =>
        quest.Category == eQuestCategory.NormalDungeon ? m_scrollView! : m_premiumScrollView;

    /// <summary>Only one cave of both lists is selected.</summary>
    void ListCaves(QuestViewController list, List<QuestData> quests, QuestViewController other)
    {
        list.Setup(contentOriginGetter: null);
        list.SetData(new()
        {
            QuestDataArray = quests,
            QuestStartAction = row =>
            {
                other.AllUnSelect();
                SetupQuestDetail(row.Data);
            },
        });
    }

    void ShowKeys(cHeader? header)
    {
        m_costKeyViewOrigin.Object.IsActive = false;
        foreach (var key in m_quests.Select(static quest => quest.ConsumptionItem).OfType<cIconKeysData>()
            .DistinctBy(static key => key.IconPath))
        {
            var view = m_costKeyViewOrigin.Object.Copy(m_keys).Get<CostView>()!;
            view.Object.IsActive = true;
            view.SetIcon(key.IconPath!);
            m_costKeyViews.Add((key, view));
        }
        CountKeys();
        cWalletManager.Instance.SubScribe(_ => CountKeys(), this);
        AddStartOpenFunction(() => header?.AddAdvanceView(m_keys));
        AddStartCloseFunction(() =>
        {
            m_costKeyViews.Clear();
            header?.RemoveAdvanceView();
        });
    }

    void CountKeys()
    {
        foreach (var (key, view) in m_costKeyViews) view.SetCost(key.GetPossNum());
    }
}
