namespace kvo.client.ui;

/// <summary>The icon of an item, and of everything else that looks like one.</summary>
public class ItemIcon : SummonIcon
{
    /// <summary>The format of a count: one number, or two like "3/4".</summary>
    public enum CountFormat { Count = 0, CountFour = 1, CountNeed = 2 }

    [Template] cIconFaceItem m_face = null!;

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) =>
        partsFadeController.Regist(m_face);

    public void SetItemMark(eItemIconFaceType type) => m_face.ShowStatus(type, isShow: true, "", "");

    public void SetItemCount(eItemIconFaceType type, CountFormat format, long left, long right) =>
        m_face.ShowStatus(type, isShow: true, format == CountFormat.Count ? left.ToString() : $"{left}/{right}", "");

    protected override void DoSetup(cIconKeysData iconData)
    {
        SetupBase(iconData);
        Icon?.ShowEffect(false);
        m_face.ClearStatus();
    }
}
