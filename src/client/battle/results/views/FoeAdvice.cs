namespace kvo.client.battle;

/// <summary>A page of advice about a kind of enemy that has reached a lamp. A button opens the whole help.</summary>
public sealed class FoeAdvice : Component
{
    [Template] HelpPicture m_picture = null!;
    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_text = null!;
    int m_helpId;

    /// <param name="count">How many of them came through.</param>
    public void Setup(EnemyData enemy, int count, cHelpWindowData help)
    {
        m_helpId = help.id;
        m_title.Text = cMessageExpand.GetText(eMessage.DEFEAT_BREAKTHROUGH, enemy.FullName, count);
        m_picture.Show(help.picture);
        // The first paragraph says what to do against the enemy.
        m_text.Text = help.body.Split("\n\n")[0];
    }

    public void OnHelpButton() =>
        WindowPageManager.Instance.OpenDialog<WindowPageHelp>(WindowPageHelp.TemplatePath, page =>
        {
            page.Setup(helpId: "");
            page.SetHelpWindowId(m_helpId);
        }, layer: WindowPageController.ParentType.Result);
}
