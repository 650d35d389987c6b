/*
 * Builds a list of questions from a cached table and opens the answer or a mail for the tapped
 * one. WindowFAQPage.Setup copies a hidden template for each row and passes the row to
 * cFAQContent, which keeps it for the tap. OnClick then either starts the mailer or opens
 * WindowFAQDetailPage with the same row.
 */
namespace kvo.client.home;

/// <summary>
/// Frequent questions with their answers. The last entry opens a mail to the makers of the game, if there is an
/// address.
/// </summary>
public sealed class WindowFAQPage : WindowCreatePage
{
    [Template] SceneObject m_bannerSource = null!;
    [Template] SceneObject m_bannerBase = null!;

    public void Setup()
    {
        // The template itself stays hidden, which is why each copy is activated on its own.
        m_bannerSource.IsActive = false;
        // A table that can't be found gives an empty list instead of an error.
        var rows = DataBaseManager.Instance.LoadFromCache<cDescriptionDataTable>("faq_data.asset")?.documents ?? [];
        foreach (var row in rows.Where(static row => !row.isMailer || Global.HasMailAddress))
        {
            var entry = m_bannerSource.Copy(m_bannerBase);
            entry.IsActive = true;
            entry.Get<cFAQContent>()!.Setup(row);
        }
    }

    public void OnClose() => Close();
}

/// <summary>
/// One entry of the list, which looks and acts differently for a question and for the mail to
/// support, depending on isMailer.
/// </summary>
public sealed class cFAQContent : Component
{
    [Template] SceneObject m_FAQImage = null!;
    [Template] SceneObject m_InquiryImage = null!;
    [Template] TextLabel m_AskText = null!;
    cDescriptionData m_DescriptionData = null!;

    public void Setup(cDescriptionData row)
    {
        m_DescriptionData = row;
        m_FAQImage.IsActive = !row.isMailer;
        m_InquiryImage.IsActive = row.isMailer;
        m_AskText.Text = row.isMailer ? row.title + cMessageExpand.GetText(eMessage.MAIL_INFORMATION) : row.title;
    }

    public void OnClick()
    {
        if (m_DescriptionData.isMailer)
        {
            // The player's code goes along with the mail, or an empty text if there is no account
            // data yet.
            Global.OpenMailer(m_DescriptionData.title, m_DescriptionData.message,
                UserData.Instance.MetaData?.Code ?? "");
            return;
        }
        WindowPageManager.Instance.OpenDialog<WindowFAQDetailPage>(
            "UI/Menu/Menu_FAQ_Detail.prefab", page => page.Setup(m_DescriptionData), onlyOnce: true);
    }
}

/// <summary>
/// Shows one question with its full answer, both taken from the row that was tapped.
/// </summary>
public sealed class WindowFAQDetailPage : WindowCreatePage
{
    [Template] TextLabel m_AskText = null!;
    [Template] TextLabel m_AnserText = null!;

    public void Setup(cDescriptionData row)
    {
        m_AskText.Text = row.title;
        m_AnserText.Text = row.message;
    }

    public void OnClose() => Close();
}
