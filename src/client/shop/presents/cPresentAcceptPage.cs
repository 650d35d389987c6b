using ServerData;

namespace kvo.client.shop;

/// <summary>
/// A plain list of what presents contained. No screen opens it, because the present box shows them in its own way.
/// </summary>
public sealed class cPresentAcceptPage : WindowCreatePage
{
    [Template] SceneObject m_PresentListParent = null!;
    [Template] cAcceptedPresentContent m_AcceptedPresentListPrefab = null!;

    public void Setup(IEnumerable<ItemData> items)
    {
        m_AcceptedPresentListPrefab.Object.IsActive = false;
        foreach (var item in items)
        {
            var row = m_AcceptedPresentListPrefab.Object.Copy(m_PresentListParent);
            row.Get<cAcceptedPresentContent>()!.Setup(item);
            row.IsActive = true;
        }
    }

    public void OnOkButton() => Close();
}

/// <summary>One reward and its number.</summary>
public sealed class cAcceptedPresentContent : Component
{
    [Template] TextLabel m_PresentName = null!;
    [Template] TextLabel m_Count = null!;

    public void Setup(ItemData item)
    {
        m_PresentName.Text = cWalletManager.Instance.CreateIconData(item)?.GetIconName() ?? "";
        m_Count.Text = ShopText.Times(item.count);
    }
}
