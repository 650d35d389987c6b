using System.Collections;
using kvo.markup;

namespace kvo.client.ui;

/// <summary>Pages that explain something. A help text is found by its key, or by one of its rows.</summary>
public sealed class WindowPageHelp : WindowCreatePage
{
    public const string TemplatePath = "UI/Common/Common_HelpWindow.prefab";

    [Template] Carousel? m_carousel = null;
    [Template] SceneObject m_contentSource = null!;
    [Template] TextLabel m_textSource = null!;
    [Template] FitScroll m_fit = null!;
    int m_helpWindowId;
    string m_helpWindowHelpId = "";

    /// <summary>Opens a help text that the player asked for.</summary>
    public static void Open(string helpId) =>
        WindowPageManager.Instance.OpenDialog<WindowPageHelp>(TemplatePath, page => page.Setup(helpId));

    /// <summary>Opens a help text by itself, without a request of the player.</summary>
    public static void OpenUnasked(string helpId, Action? onClosed = null) =>
        WindowPageManager.Instance.OpenDialog<WindowPageHelp>(TemplatePath, page =>
        {
            page.ComesUnasked = true;
            page.Setup(helpId);
            page.AddFinishCloseFunction(onClosed);
        });

    public void Setup(string helpId)
    {
        m_helpWindowHelpId = helpId;
        AddStartOpenFunction(OnStart);
    }

    /// <summary>Chooses the help text by one of its rows, if no key is set. 0 is none.</summary>
    public void SetHelpWindowId(int id) => m_helpWindowId = id;

    /// <summary>Lets the pages turn by themselves even while the game stands still, as a battle may do.</summary>
    public void SetCarouselIgnoreTimeScale(bool flag) => m_carousel?.IsIgnoreTimeScale = flag;

    public void OnStart()
    {
        // The first help has to wait for its text. Until then its window would be empty, with buttons for more pages.
        m_fit.Object.IsActive = false;
        StartRoutine(LoadHelp(ShowPages));
    }

    public static IEnumerator LoadHelp(Action<cHelpWindowDataTable?> callback) =>
        DataBaseManager.Instance.LoadAsync(MasterDataTables.FILE_NAME_HELP_WINDOW_DATA, callback);

    void ShowPages(cHelpWindowDataTable? table)
    {
        m_fit.Object.IsActive = true;
        var key = m_helpWindowHelpId.Length > 0 ? m_helpWindowHelpId : table?.GetRecord(m_helpWindowId)?.helpId;
        SceneObject[] pages = table == null || string.IsNullOrEmpty(key)
            ? [] : [.. table.GetRecords(key).Select(MakePage)];
        if (pages is [])
        {
            // The window's buttons only work with pages.
            Close();
            cToastTypeExpand.SayNotLoaded();
            return;
        }
        m_carousel?.Setup(pages, Close);
    }

    SceneObject MakePage(cHelpWindowData row)
    {
        var page = m_contentSource.Copy(m_contentSource.Parent);
        page.IsActive = true;
        page.Find<TextLabel>("Title")?.Text = row.title;
        page.GetBelow<HelpPicture>()!.Show(row.picture);
        var view = page.GetBelow<ScrollView>()!;
        m_fit.Contents.Add(view.Content);
        var parser = new GameObjectMarkupParser { SourceText = m_textSource, SourceRichText = m_textSource };
        foreach (var part in parser.Parse(row.body))
        {
            if (part.Get<TextLabel>() is { } label) label.Text = label.Text.TrimEnd();
            part.SetParent(view.Content.Object);
        }
        return page;
    }
}
