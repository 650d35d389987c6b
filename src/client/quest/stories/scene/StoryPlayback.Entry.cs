using System.Collections;

namespace kvo.client.quest;

/// <summary>
/// Reads stories, with the question before and the reward after them. The first reading of a story with a reward is
/// reported to the server, which pays it.
/// </summary>
public static class StoryPlayback
{
    extension(StoryDataBase)
    {
        /// <summary>Asks whether to read a story, and then reads it and its sequels.</summary>
        /// <param name="playStoryes">The chains of stories. One of them begins with this story.</param>
        public static void PlayStory(StoryData beginningStory, IReadOnlyList<StoryChain> playStoryes,
            Action<StoryData>? complete = null, Action<StoryData>? cancel = null) =>
            WindowMessagePopupManager.OpenStoryPlay(CanvasOrder.AboveMain, beginningStory.GetTitle(),
                isNextPlayMode: false,
                () => StoryDataBase.PreparationStoryPlay(beginningStory,
                    [.. playStoryes.Select(chain => chain.Head == beginningStory ? chain.UntilRestricted() : chain)],
                    complete),
                () => cancel?.Invoke(beginningStory));

        /// <summary>Asks with a title of its own.</summary>
        /// <param name="isNextPlayMode">Whether another story was read just before.</param>
        public static void PlayStory(string storyTitle, bool isNextPlayMode, StoryData beginningStory,
            IReadOnlyList<StoryChain> playStoryes, Action<StoryData>? complete = null,
            Action<StoryData>? cancel = null) =>
            WindowMessagePopupManager.OpenStoryPlay(CanvasOrder.AboveMain, storyTitle, isNextPlayMode,
                () => StoryDataBase.PreparationStoryPlay(beginningStory, playStoryes, complete),
                () => cancel?.Invoke(beginningStory));

        /// <summary>Reads a story without a question.</summary>
        /// <param name="playStoryData">The story to begin with, when it isn't the first one.</param>
        public static void PreparationStoryPlay(StoryData beginningStoryData, IReadOnlyList<StoryChain> playStoryes,
            Action<StoryData>? complete = null, StoryData? playStoryData = null)
        {
            var start = playStoryData ?? beginningStoryData;
            var category = (eStoryCategory)beginningStoryData.story_category;
            if (!beginningStoryData.IsRewardItem
                || UserData.Instance.StoryState.IsAlreadyRead(category, beginningStoryData.id))
            {
                PlayStoryAdv(start, playStoryes, () => complete?.Invoke(start));
                return;
            }
            ServerAccessManager.Instance.ReadStory(category, beginningStoryData.story_id, beginningStoryData.id,
                _ => PlayStoryAdv(start, playStoryes, () => PlayStoryComplete(beginningStoryData, complete)),
                onError: null);
        }
    }

    static void PlayStoryAdv(StoryData story, IReadOnlyList<StoryChain> playStoryes, Action complete)
    {
        if (story.restricted) complete();
        else AdvScene.CallAdvScene(ScenariosFrom(story, playStoryes), then: complete);
    }

    /// <summary>The scenarios of all chains from this story on.</summary>
    internal static IEnumerable<string> ScenariosFrom(StoryData story, IReadOnlyList<StoryChain> playStoryes) =>
        playStoryes.SelectMany(static chain => chain.Stories.Where(next => next == chain.Head || !next.restricted))
            .Where(next => next.id >= story.id).Select(static next => next.scenario_name);

    static void PlayStoryComplete(StoryData story, Action<StoryData>? complete)
    {
        var rewards = story.rewardtable.Rewards.Where(static reward => reward.Count > 0).ToList();
        if (rewards.Count == 0)
        {
            complete?.Invoke(story);
            return;
        }
        SceneChanger.Instance.StartInScene(Celebrate());

        IEnumerator Celebrate()
        {
            yield return Celebration.Show(
                rewards.ConvertAll(static reward =>
                    (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name), (long)reward.Count)),
                eMessage.GET_REWARD_PRESENT_ITEM_TEXT, WindowPageController.ParentType.Main, CanvasOrder.AboveMain);
            complete?.Invoke(story);
        }
    }
}
