using kvo.scene;

namespace kvo.client.quest;

/// <summary>
/// Banners of one kind, side by side. A banner of quests that the player can't enter yet is locked and says why.
/// </summary>
public sealed class EventBannerArea : Component
{
    const float LockedTint = 0.5f;

    /// <summary>The distance from one banner to the next.</summary>
    [Template] Vector2 SetOffset = new(0f, 100f);

    /// <summary>Copied for each banner.</summary>
    [Template] SceneObject ButtonPrefab = null!;
    [Template] TransitionCategory m_Category;
    [Template] BannerLocation m_Location;

    /// <summary>Lies over a locked banner.</summary>
    [Template] SceneObject m_NoTextPrefab = null!;

    WindowStateManager? m_stateManager;

    public void Setup(WindowStateManager manager) => m_stateManager = manager;

    protected override void OnFirstFrame() => new AssetBannerDataRepository().UpdateAsync(Show, null);

    void Show(IBannerDataRepository banners)
    {
        int count = 0;
        foreach (var banner in banners.GetBannerDataList())
        {
            if (banner.Transition != (int)m_Category || banner.Location != m_Location) continue;

            var festival = m_Category == TransitionCategory.QuestEvent
                ? EventDataBase.Instance.FindEventData(row => row.tag == banner.Option) : null;
            if (m_Category == TransitionCategory.QuestEvent && festival is not { IsReleased: true }) continue;

            Add(banner, festival, SetOffset * count++);
        }
    }

    void Add(IBannerData banner, cEventData? festival, Vector2 offset)
    {
        var made = ButtonPrefab.Copy(Object);
        made.IsActive = true;
        made.Place.AnchoredPosition += offset;
        var button = made.GetBelow<Button>()!;
        // What can't be entered yet leads to the first quest page, where the banner is.
        bool isLocked = FindWay(banner) is QuestStateController.StateCmd { QuestCategory: eQuestCategory.None };
        cImageUtl.LoadStockOfImageSprite(button.Get<ImageView>(), banner.ImagePath, image =>
        {
            if (isLocked) image.Color = new Color(LockedTint, LockedTint, LockedTint);
        });
        if (isLocked) Lock(button, festival);
        else
            button.Click.Add(() =>
            {
                if (FindWay(banner) is { } way) m_stateManager?.ChangeState(way);
            });
    }

    void Lock(Button button, cEventData? festival)
    {
        string condition = festival.UnlockCondition();
        button.AllowUnless(condition);
        var notice = m_NoTextPrefab.Copy(button.Object);
        notice.IsActive = true;
        notice.GetBelow<TextLabel>()!.Text = condition;
    }

    WindowStateManager.SceneStateCmd? FindWay(IBannerData banner) =>
        StateCommandBuilder.BuildStateCommand(m_Category, new StateCommandFactory(), banner.Option);
}
