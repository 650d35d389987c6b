namespace kvo.client.battle;

/// <summary>The album of the player's last battles. Each can be watched again.</summary>
public sealed partial class HomeWindowPageBattleLog : WindowCreatePage
{
    /// <summary>How many whole days the server keeps a battle.</summary>
    const int LastDay = 13;

    /// <summary>The character who congratulates the player on won battles.</summary>
    const int Friend = 30001;
    const int FigureOrder = CanvasOrder.HomePages + 1;

    [Template] TextLabel titleText = null!;
    [Template] TextLabel messageText = null!;
    [Template] SceneObject emptyText = null!;
    [Template] cPoolingScroll poolingScroll = null!;
    [Template] BattleLogBanner bannerPrefab = null!;
    [Template] StandingPicture standingPicture = null!;
    [Template] ToastFastObject fastToast = null!;
    readonly BannerLoaderQueue bannerLoaderQueue = new();

    public void Setup(IReadOnlyList<BattleLogInfo> battleLogs)
    {
        var words = cMessageExpand.GetMessage(eMessage.BATTLE_LOG_DIALOG);
        (titleText.Text, messageText.Text) = (words.title, words.message);
        // A newer server may send quests that this version of the game doesn't know.
        BattleLogBannerNode[] nodes = [.. battleLogs
            .Where(static log => !IsExpired(log) && QuestDataBase.Instance.GetDataFromId(log.QuestId).IsValid)
            .OrderByDescending(static log => log.CreatedAt).Select(static log => new BattleLogBannerNode(log))];
        emptyText.IsActive = nodes.Length == 0;
        int currentVersion = ExtraDefine.GetDefineData(ExtraDefine.Int.Game_BattleLog_Version);
        poolingScroll.CopyCells(bannerPrefab, (BattleLogBanner cell, BattleLogBannerNode node) =>
            bannerLoaderQueue.Enqueue(new BannerLoader(cell, node.Info, currentVersion, this)));
        fastToast.Init();
        AddStartOpenFunction(() =>
        {
            poolingScroll.Setup(nodes);
            if (UserData.Instance.BattleLog.Place is { } place) ReturnTo(place);
            standingPicture.Show(Friend, orderInLayer: FigureOrder);
        });
    }

    public void OnClose() => Close();

    protected override void OnFrame() => bannerLoaderQueue.Update();

    static bool IsExpired(BattleLogInfo info) => (ClientTime.Now - info.CreatedAt).Days > LastDay;

    /// <summary>Battles of other versions can't be watched, because they would end differently.</summary>
    void OnCanNotReplay() => fastToast.PlayToast(cMessageExpand.GetText(eMessage.BATTLE_LOG_CANNOT_PLAY));

    void ReturnTo(Vector2 place)
    {
        UserData.Instance.BattleLog.Place = null;
        poolingScroll.SetScrollPos(place.X, place.Y);
        poolingScroll.ForceUpdateNode();
    }

    void OnReplay(BattleLogInfo info)
    {
        // A battle may have expired while the list was open.
        if (IsExpired(info))
            WindowMessagePopupManager.BaseOkWindow(
                CanvasOrder.TopPopup, cMessageExpand.GetMessage(eMessage.BATTLE_LOG_EXPIRED),
                cMessageExpand.GetText(eMessage.COMMON_CLOSE), decideAction: null);
        else UserData.Instance.BattleLog.LoadLogAsync(
            info.FileName, text =>
            {
                // Another replay may have begun while this one was loading.
                if (!IsAlive || SceneChanger.Instance.IsChanging) return;

                UserData.Instance.BattleLog.Place = poolingScroll.GetScrollPos();
                GameScene.PlayReplay(info.QuestId, text, info.DefeatMax);
            });
    }
}

/// <summary>A battle in the album.</summary>
public sealed class BattleLogBannerNode(BattleLogInfo info) : IRecycleScrollNode
{
    static readonly Vector2 Size = new(732f, 240f);

    public BattleLogInfo Info => info;

    public Vector2 GetNodeSize() => Size;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
