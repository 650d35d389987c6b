namespace kvo.client.quest;

public sealed partial class StoryScrollView
{
    /// <summary>
    /// The scenarios that follow the stories of quests which the player can enter. Collected when they are first
    /// needed.
    /// </summary>
    HashSet<string>? m_toldScenarios;

    /// <summary>
    /// Locks a unit's story if it can't be read yet. A tap then tells why, or leads to what opens it.
    /// </summary>
    public void UnitStoryLockAction(StoryScrollViewContentBase row, cIconKeysDataUnit unitIcon, ToastFastObject toast)
    {
        if (row.Story.Head is not UnitStoryData story) return;

        if (!story.HasPossRequestItem) LockForItem(row, story, toast);
        else if (IsToldByQuest(story)) row.Unlock();
        else if (UserData.Instance.GetPossUnitFromInvId(unitIcon.Id) == null)
            row.Lock(() => toast.PlayToast(cMessageExpand.GetText(eMessage.TOAST_12)));
        else if (!IsOfClass(story, unitIcon.UnitData.Id))
            row.Lock(static () => WindowMessagePopupManager.OpenNotPossUnit(CanvasOrder.AboveTopPopup, decide: null));
        else if (story.IsOverLevel(((PlayerData)unitIcon.UnitData).Level)) row.Unlock();
        else
            row.Lock(() => WindowMessagePopupManager.OpenStoryLockedLevel(CanvasOrder.AboveTopPopup, story.unlockLevel,
                () => HomeWindowPageUnitDetailRework.Open(unitIcon.Id, getShiftFunction: null), cancel: null));
    }

    static bool IsOfClass(UnitStoryData story, int cardId) => story.IsUnlockedClass(
        GameDataFactory.Instance.GetUnitCard(cardId, eBattleObjectType.Player)!.familyId, cardId);

    /// <summary>
    /// Locks a story that needs an item: a costume, which can be put on if the player has it, or a key, which is for
    /// sale.
    /// </summary>
    void LockForItem(StoryScrollViewContentBase row, UnitStoryData story, ToastFastObject toast)
    {
        if (story.story_category == (int)eStoryCategory.Costume && !story.HasPosessRequireItemSkin())
        {
            var (unit, skin) = cIconKeysDataUnitSkin.GetUnitIdAndSkinId(story.requireItemName);
            string costume = GameDataFactory.Instance.UnitSkinTable.GetData(unit, skin)?.name ?? "";
            row.Lock(() => toast.PlayToast(cMessageExpand.GetText(eMessage.TOAST_13, costume)));
        }
        else if (ShopDataBase.Instance.GetData(story.shopId) is { } goods)
            row.Lock(() => LeadToShop(story.RequestItemName, goods, toast));
    }

    /// <summary>Offers to open the shop, or says from when it sells the key.</summary>
    void LeadToShop(string key, cShopData goods, ToastFastObject toast)
    {
        if (goods.StartAt is { } start && start > ClientTime.Now)
            toast.PlayToast(cMessageExpand.GetText(
                eMessage.STORY_KEY_ON_SALE_LATER, key,
                start.ToString(D.DATE_FORMAT_NO_SECOND)));
        else
            WindowMessagePopupManager.OpenStoryNotPossItem(
                CanvasOrder.AboveTopPopup, key, () => OpenShop(goods), cancel: null);
    }

    void OpenShop(cShopData goods)
    {
        if (ShopDataBase.Instance.GetShopTabData(goods.tab_category) is not { } tab) return;

        Action<WindowPage> unlockAfterwards = window => window.AddFinishCloseFunction(ReSetupAction);
        WindowPurchaseBase.Open(WindowPageController.ParentType.Main, CanvasOrder.TopPopup,
            (eShopWindowType)tab.window_type, tab.id, unlockAfterwards);
    }

    bool IsToldByQuest(StoryData story)
    {
        m_toldScenarios ??= [.. QuestDataBase.Instance.GetAllUnlockedQuests()
            .SelectMany(static quest => quest.GetStoryIds()).SelectMany(static told =>
                StoryDataBase.Instance.GetNextListInMainAndEvent(told.Scenario, told.Book))];
        return m_toldScenarios.Contains(story.scenario_name);
    }
}
