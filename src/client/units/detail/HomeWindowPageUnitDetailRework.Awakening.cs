namespace kvo.client.units;

/// <summary>Awakens abilities and resets them, as the window for awakening asks.</summary>
public sealed partial class HomeWindowPageUnitDetailRework
{
    /// <summary>The arrows at the sides of the figure, which the window leaves free.</summary>
    [Template] SceneObject m_figureArrows = null!;

    public void OnLatentAwakeningButton() =>
        ToggleUpgrade<AwakeAbilityDialog>("UI/Unit/Unit_AwakePopup.prefab", dialog =>
    {
        dialog.CloseAction = SetAwakingAbility;
        dialog.OnDecideUnitAwakeItemUseAction = UseUnitAwakeItem;
        dialog.OnPlayVoiceAwakeAbility = PlayVoice;
        dialog.OnPlayToastAction = PlayToast;
        ShowAwakening(dialog);
    }, m_figureArrows);

    void ShowAwakening(AwakeAbilityDialog dialog) =>
        dialog.Setup(IconData.Id, m_basePlayerData.MaxAwakingCost, GetAwakeData());

    List<AwakeAbilityDialog.Data> GetAwakeData()
    {
        if (GameDataFactory.Instance.GetUnitCard(m_basePlayerData.Id, eBattleObjectType.Player) is not { } card)
            return [];

        int[] costs = [card.awakingCost1, card.awakingCost2, card.awakingCost3, card.awakingCost4, card.awakingCost5];
        return [.. card.AwakingAbilities.Select((id, i) =>
        {
            var ability = AbilityDataBase.Instance.GetLoadData(eAbilityType.Normal, id) is { } row
                ? new Ability(m_basePlayerData.Tables, row, m_basePlayerData) : null;
            return new AwakeAbilityDialog.Data(i + 1, id, ability?.GetName() ?? "",
                ability?.GetText(m_basePlayerData) ?? "", costs[i],
                m_basePlayerData.GetAwakeAbility().Contains(i + 1));
        })];
    }

    /// <summary>Sends only the abilities that are new. An empty array resets all of them.</summary>
    void SetAwakingAbility(int[] slots)
    {
        int[] awake = m_basePlayerData.GetAwakeAbility();
        bool isReset = awake.Length > 0 && slots.Length == 0;
        int[] wanted = [.. slots.Except(awake)];
        if (!isReset && wanted.Length == 0) return;

        ServerAccessManager.Instance.UpdateAwakingAbility(m_invId, wanted, _ =>
        {
            Reload();
            if (isReset) PlayToast(cMessageExpand.GetText(eMessage.UNIT_RESET_AWAKE_POINT));
        }, onError: null);
    }

    void UseUnitAwakeItem()
    {
        if (GameDataFactory.Instance.GetUnitAwakeItem(m_basePlayerData) is not { } row) return;

        // The unit's festival may have begun while the question was open.
        if (EventDataBase.Instance.WhyNoFruit(m_basePlayerData.Id) is { } reason)
        {
            Reload();
            PlayToast(cMessageExpand.GetText(reason));
            return;
        }
        ServerAccessManager.Instance.ExchangeAwakePoint(row.shop_id, m_invId, _ =>
        {
            Reload();
            PlayToast(cMessageExpand.GetText(eMessage.UNIT_GET_AWAKE_POINT));
        }, onError: null);
    }
}
