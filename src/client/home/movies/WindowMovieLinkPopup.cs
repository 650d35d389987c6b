/*
 * Lists the films of MovieLinkDataBase in a pooled scroll view. Open creates the dialog and runs
 * Setup, which records the films as viewed, fills the list and passes OnPlayButton to the cells. A
 * press then leads through a yes/no question to the browser.
 */
namespace kvo.client.home;

/// <summary>Films outside of the game, newest first. They open in the browser after the player has agreed.</summary>
public sealed class WindowMovieLinkPopup : WindowCreatePage
{
    /// <summary>A film in the list.</summary>
    sealed record Node(cMovieLinkData Data, Vector2 Size) : IRecycleScrollNode
    {
        public Vector2 GetNodeSize() => Size;
        public int GetLineSize() => 1;
        public bool IsExclude() => false;
    }

    const float Gap = 12f;

    [Template] cPoolingScroll m_scrollView = null!;
    [Template] SceneObject m_nothingText = null!;

    /// <summary>Copied for each film.</summary>
    [Template] MovieLinkScrollContent m_contentOrigin = null!;

    /// <param name="viewLog">Remembers that all films were shown.</param>
    public static void Open(MovieLinkViewLog viewLog, Action closing) =>
        WindowPageManager.Instance.OpenDialog<WindowMovieLinkPopup>("UI/Menu/MovieLinkPopup.prefab", popup =>
        {
            popup.AddStartCloseFunction(closing);
            popup.Setup(viewLog);
        }, onlyOnce: true);

    public void OnClose() => Close();

    void Setup(MovieLinkViewLog viewLog)
    {
        // Opening the list is enough to count all films as viewed, scrolled to or not. The log is
        // written only if AddViewId returns true.
        if (viewLog.AddViewId(MovieLinkDataBase.Instance.GetIdList())) viewLog.Save();

        var films = MovieLinkDataBase.Instance.GetPostDateOrderedData();
        m_nothingText.IsActive = films.Count == 0;
        m_scrollView.CopyCells(m_contentOrigin,
            static (MovieLinkScrollContent cell, Node film) => cell.Setup(film.Data, OnPlayButton));
        // A node is as wide as the template cell and 12 higher, which makes the gap between films:
        // a cell of height 100 takes up 112.
        m_scrollView.Setup(films.Select(film => new Node(film, m_contentOrigin.Place.Size + new Vector2(0f, Gap))));
    }

    static void OnPlayButton(cMovieLinkData film) => WindowMessagePopupManager.BaseYesNoWindow(CanvasOrder.Top,
        cMessageExpand.GetMessage(eMessage.MOVIE_LINK_CONFIRM),
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_YES),
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_NO), () => NativeApi.OpenUrl(film.url));
}
