/*
 * Fills in a picture, a name and a number, where a template may lack the name; CostViewDiv reuses
 * SetCost for its first number.
 */
namespace kvo.client.ui;

/// <summary>A number with its picture and name.</summary>
public class CostView : Component
{
    [Template] ImageView? m_icon = null;
    [Template] TextLabel? m_name = null;
    [Template] TextLabel? m_before = null;

    public void SetIcon(string path) => cImageUtl.LoadStockOfImageSprite(m_icon, path);

    public void SetName(string name) => m_name?.Text = name;

    public void SetCost(long value) => cTextUtl.SetText(m_before, value);
}
