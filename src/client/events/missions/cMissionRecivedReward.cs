namespace kvo.client.events;

/// <summary>
/// A plain list of what missions have brought. No screen opens it, because <see cref="MissionReceipt"/> shows the
/// rewards.
/// </summary>
public sealed class cMissionRecivedReward : WindowCreatePage
{
    [Template] SceneObject m_ListParent = null!;
    [Template] cRecivedRewardContent m_RecovedRewardPrefab = null!;

    public void Setup(IEnumerable<cReward> rewards)
    {
        m_RecovedRewardPrefab.Object.IsActive = false;
        foreach (var reward in rewards)
        {
            if (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name) is not { } icon) continue;

            var row = m_RecovedRewardPrefab.Object.Copy(m_ListParent);
            row.Get<cRecivedRewardContent>()!.Setup(icon, reward.Count);
            row.IsActive = true;
        }
    }

    public void OnOkButton() => Close();
}
