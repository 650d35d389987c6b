namespace kvo.database;

/// <summary>A question with its answer, or a mail to the support team.</summary>
public sealed class cDescriptionData : DataRow
{
    public string category = "";
    public string title = "";
    public string message = "";
    public bool isMailer;
}
