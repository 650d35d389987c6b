/*
 * Shows unseen announcements as pages of a carousel. OpenNew creates the page, runs Setup, waits
 * for the closing and then logs the ids. Each frame FollowCarousel compares the carousel's index
 * with the one last handled; after a change, the pictures of that page and its neighbours are
 * loaded, and the one unused for longest makes room. Closing drops all pictures and load states.
 */
using System.Collections;

namespace kvo.client.home;

/// <summary>
/// Full-page announcements. Each is shown once on this machine. Only a few of their pictures are loaded at a time.
/// </summary>
public sealed class WindowAnnounceImagePopup : WindowCreatePage
{
    /// <summary>A picture that is loaded or loading. A higher number means that it was used later.</summary>
    sealed class LoadState
    {
        public ulong LoadId;
        public bool IsLoading;
    }

    const string TemplatePath = "UI/Menu/AnnounceImagePopup.prefab";

    [Template] Carousel m_carousel = null!;
    [Template] AnnounceImageScrollContent m_contentOrigin = null!;
    [Template] SceneObject m_leftButtonRoot = null!;
    [Template] SceneObject m_rightButtonRoot = null!;
    [Template] TextLabel m_pageNumText = null!;
    [Template] string m_pageNumTextFormat = "{0}/{1}";

    // How many announcements are shown at most; 0 for no limit.
    [Template] int m_maxCount = 99;
    /// <summary>
    /// Limits the entries of m_loadStates. It has to be at least 3, for the current page and its
    /// two neighbours; with less, they would push each other out.
    /// </summary>
    [Template] int m_maxLoadCount = 10;
    [Template] bool m_hideNotInteractableButton = true;
    readonly List<AnnounceImageScrollContent> m_contents = [];
    /// <summary>
    /// Keyed by the announcement's id, not by its page index. An entry lives from the first request
    /// for the picture until it is pushed out or the page closes.
    /// </summary>
    readonly Dictionary<int, LoadState> m_loadStates = [];
    IReadOnlyList<cAnnounceImageData> m_dataList = [];
    ulong m_nextLoadId = 1;
    /// <summary>
    /// No page has the index -1, so the first call of FollowCarousel handles the starting page too.
    /// </summary>
    int m_shownIndex = -1;

    /// <summary>
    /// Shows new announcements, and ends when the player has closed them. If the page can't be opened, they count as
    /// new the next time as well.
    /// </summary>
    public static IEnumerator OpenNew(AnnounceImageViewLog viewLog)
    {
        cAnnounceImageData[] images =
            [.. AnnounceImageDataBase.Instance.GetVisibleDatas().Where(image => !viewLog.IsViewed(image.id))];
        if (images.Length == 0) yield break;

        WindowAnnounceImagePopup? popup = null;
        yield return CreateAsync(created => popup = created);
        if (popup == null) yield break;

        bool isClosed = false;
        popup.Setup(images);
        popup.AddFinishCloseFunction(() => isClosed = true);
        WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBackNoTouch,
            WindowPageController.ParentType.Main);
        while (!isClosed && Life.IsAlive(popup)) yield return null;
        // The page has vanished without finishing its close, so nothing is logged.
        if (!isClosed) yield break;

        viewLog.AddViewId(images.Select(static image => image.id));
        viewLog.Save();
    }

    public static Routine? CreateAsync(Action<WindowAnnounceImagePopup> callback) =>
        WindowPageManager.Instance.CreateWindowAsync(TemplatePath, callback, ignoreIfStateChanged: true);

    public void Setup(IReadOnlyList<cAnnounceImageData> images)
    {
        m_dataList = m_maxCount > 0 ? [.. images.Take(m_maxCount)] : images;
        foreach (var _ in m_dataList)
        {
            var page = m_contentOrigin.Object.Copy(m_contentOrigin.Object.Parent).Get<AnnounceImageScrollContent>()!;
            page.Object.IsActive = true;
            page.Setup();
            m_contents.Add(page);
        }
        m_contentOrigin.Object.IsActive = false;
        // The template leaves the pages' parent, so only real pages remain there. This has to
        // follow the loop, which copies into that parent.
        m_contentOrigin.Object.SetParent(Object);
        m_leftButtonRoot.IsActive = m_rightButtonRoot.IsActive = m_dataList.Count > 1;
        m_carousel.Setup(m_contents.Select(static page => page.Object), Close);
        // Called at once, so that the first pictures don't wait for the next frame.
        FollowCarousel();
    }

    protected override void OnFrame() => FollowCarousel();

    protected override void ActFinishCloseFunction()
    {
        foreach (var page in m_contents) page.SetSprite(null);
        m_contents.Clear();
        // Loads may still be running. The cleared flag tells their callbacks to unload the picture
        // instead of putting it on a page.
        foreach (var state in m_loadStates.Values) state.IsLoading = false;
        m_loadStates.Clear();
        AnnounceImageLoader.Instance.Unload();
        base.ActFinishCloseFunction();
    }

    void FollowCarousel()
    {
        if (m_contents.Count == 0 || m_carousel.CurrentIndex == m_shownIndex) return;

        m_shownIndex = m_carousel.CurrentIndex;
        OnCurrentIndexChanged(m_shownIndex);
    }

    /// <summary>
    /// On the first of five pages without a loop, previous is null, next is 1, the text is "1/5"
    /// with the default format and the left button hides. With a loop, previous is 4 and both
    /// buttons stay.
    /// </summary>
    void OnCurrentIndexChanged(int index)
    {
        int? previous = Neighbour(index - 1);
        int? next = Neighbour(index + 1);
        // All three pictures are reserved before the first one loads, so that none of them is unloaded for another.
        foreach (int? shown in (int?[])[index, previous, next]) ReserveImageByIndex(shown);
        foreach (int? shown in (int?[])[index, previous, next]) LoadImageByIndex(shown);
        m_pageNumText.Text = MessageData.Format(m_pageNumTextFormat, index + 1, m_dataList.Count);
        if (!m_hideNotInteractableButton) return;

        m_leftButtonRoot.IsActive = previous != null;
        m_rightButtonRoot.IsActive = next != null;
    }

    /// <summary>
    /// Wraps a step over either end only if the carousel loops: of five pages, -1 becomes 4 and 5
    /// becomes 0. Otherwise such a step gives null.
    /// </summary>
    int? Neighbour(int index)
    {
        int count = m_dataList.Count;
        return index >= 0 && index < count ? index : m_carousel.UseLoop ? (index + count) % count : null;
    }

    /// <summary>
    /// Only renews the number of pictures that already have an entry. New ones get theirs in
    /// LoadImageByIndex.
    /// </summary>
    void ReserveImageByIndex(int? index)
    {
        if (index is { } shown && m_loadStates.TryGetValue(m_dataList[shown].id, out var state))
            state.LoadId = m_nextLoadId++;
    }

    void LoadImageByIndex(int? index)
    {
        if (index is not { } shown) return;

        int id = m_dataList[shown].id;
        if (!m_loadStates.TryGetValue(id, out var state))
        {
            // Room is made before the new entry is added, so the count stays within the limit and
            // the new entry can't be the one removed.
            if (m_loadStates.Count >= m_maxLoadCount) UnloadOldestImage();
            m_loadStates[id] = state = new LoadState();
        }
        state.LoadId = m_nextLoadId++;
        var page = m_contents[shown];
        // A picture that is shown or on its way needs only the new number. This also covers two
        // looping pages, where both neighbours are the same page. After a load that gave no
        // sprite, the next visit tries again.
        if (page.Sprite != null || state.IsLoading) return;

        state.IsLoading = true;
        // The callback keeps its own state object and doesn't look it up by id. If the entry was
        // pushed out meanwhile, its flag is false and the late picture is unloaded, even when the
        // id has a new entry by then.
        AnnounceImageLoader.Instance.LoadAssetAsync(id, sprite =>
        {
            if (state.IsLoading) page.SetSprite(sprite);
            else Unload(sprite);
            state.IsLoading = false;
        });
    }

    void UnloadOldestImage()
    {
        var (id, state) = m_loadStates.MinBy(static entry => entry.Value.LoadId);
        state.IsLoading = false;
        m_loadStates.Remove(id);
        for (int i = 0; i < m_dataList.Count; i++)
        {
            if (m_dataList[i].id != id) continue;

            // Kept in a variable, because the page forgets its sprite in the next step and Unload
            // still needs it.
            var sprite = m_contents[i].Sprite;
            m_contents[i].SetSprite(null);
            Unload(sprite);
        }
    }

    /// <summary>Small pictures share a texture, which is unloaded when the page closes.</summary>
    static void Unload(Sprite? sprite)
    {
        // A sprite as large as its texture has it to itself. A smaller one may share it, and
        // unloading would take the other pictures away too.
        if (sprite != null && sprite.Size == sprite.Texture.Size)
            sprite.Texture.Unload();
    }
}
