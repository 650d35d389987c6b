namespace kvo.client.player;

/// <summary>What a story means to this player at the moment.</summary>
public static class StoryExtensions
{
    /// <summary>The title of a story. If a quest's story has none, it is the quest's name.</summary>
    public static string GetTitle(this StoryData story) =>
        story.title.Length == 0 && story is MainStoryData
            ? QuestDataBase.Instance.GetDataFromId(cDataUtl.ToInt(story.story_id)).Name : story.title;

    /// <summary>Whether reading the story brings a reward. That happens only the first time.</summary>
    public static bool CanAcceptance(this StoryData story) => story.IsRewardItem
        && !UserData.Instance.StoryState.IsAlreadyRead((eStoryCategory)story.story_category, story.id);

    extension(UnitStoryData story)
    {
        public string RequestItemName =>
            cWalletManager.Instance.GetWalletName(story.requireItemCategory, story.requireItemName) ?? "";
        public long RequestItemPossCount =>
            cWalletManager.Instance.CreateIconData(story.requireItemCategory, story.requireItemName)?.GetPossNum() ?? 0;
        public bool HasPossRequestItem => !story.IsRequestItem || story.RequestItemPossCount > 0;

        public bool IsUnlockedClass(int baseUnitCardId, int currentCardId) =>
            story.UnitCardId == baseUnitCardId || story.UnitCardId == currentCardId
                || GameDataFactory.Instance.GetBeforeClassIds(currentCardId).Contains(story.UnitCardId);

        public bool IsUnlockStory(int baseUnitCardId, int currentCardId, int currentLevel) =>
            story.IsUnlockedClass(baseUnitCardId, currentCardId) && story.HasPossRequestItem
                && story.IsOverLevel(currentLevel) && story.always;

        /// <summary>Whether the player has the costume that the story is about.</summary>
        public bool HasPosessRequireItemSkin()
        {
            if (story.story_category != (int)eStoryCategory.Costume) return false;

            var (unitId, skinId) = cIconKeysDataUnitSkin.GetUnitIdAndSkinId(story.requireItemName);
            return UserData.Instance.HasSkin(unitId, skinId);
        }
    }
}
