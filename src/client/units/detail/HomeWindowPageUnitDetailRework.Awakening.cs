/*
 * Feeds the awakening window with the unit's abilities and carries out what it asks for through
 * four callbacks. Awakening, resetting and using an item each go to the server, and the page
 * reloads the unit in the reply, so nothing is changed here beforehand. Abilities are known by
 * slot numbers that start at 1.
 */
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
    }, dialog => dialog.Setup(IconData.Id, Unit.MaxAwakingCost, GetAwakeData()), m_figureArrows);

    List<AwakeAbilityDialog.Data> GetAwakeData()
    {
        if (GameDataFactory.Instance.GetUnitCard(Unit.Id, eBattleObjectType.Player) is not { } card)
            return [];

        int[] costs = [card.awakingCost1, card.awakingCost2, card.awakingCost3, card.awakingCost4, card.awakingCost5];
        // Costs belong to abilities by position, so a card may list five at most. Index 0 becomes
        // slot 1, the number that GetAwakeAbility holds. An ability without a row keeps its slot,
        // with empty texts.
        return [.. card.AwakingAbilities.Select((id, i) =>
        {
            var ability = AbilityDataBase.Instance.GetLoadData(eAbilityType.Normal, id) is { } row
                ? new Ability(Unit.Tables, row, Unit) : null;
            return new AwakeAbilityDialog.Data(i + 1, id, ability?.GetName() ?? "",
                ability?.GetText(Unit) ?? "", costs[i],
                Unit.GetAwakeAbility().Contains(i + 1));
        })];
    }

    /// <summary>Sends only the abilities that are new. An empty array resets all of them.</summary>
    void SetAwakingAbility(int[] slots)
    {
        // With 1 and 3 awake, a request for 1, 3 and 4 sends only 4. A request for 1 alone sends
        // nothing, since single abilities are not put back. An empty request is a reset only if
        // something is awake; otherwise it ends here.
        int[] awake = Unit.GetAwakeAbility();
        bool isReset = awake.Length > 0 && slots.Length == 0;
        int[] wanted = [.. slots.Except(awake)];
        if (!isReset && wanted.Length == 0) return;

        ServerAccessManager.Instance.UpdateAwakingAbility(IconData.Id, wanted, _ =>
        {
            Reload();
            if (isReset) PlayToast(cMessageExpand.GetText(eMessage.UNIT_RESET_AWAKE_POINT));
        }, onError: null);
    }

    void UseUnitAwakeItem()
    {
        if (GameDataFactory.Instance.GetUnitAwakeItem(Unit) is not { } row) return;

        // The unit's festival may have begun while the question was open.
        if (EventDataBase.Instance.WhyNoFruit(Unit.Id) is { } reason)
        {
            // Nothing is exchanged in this case; the page is refreshed and the player is told the
            // reason.
            Reload();
            PlayToast(cMessageExpand.GetText(reason));
            return;
        }
        ServerAccessManager.Instance.ExchangeAwakePoint(row.shop_id, IconData.Id, _ =>
        {
            Reload();
            PlayToast(cMessageExpand.GetText(eMessage.UNIT_GET_AWAKE_POINT));
        }, onError: null);
    }
}
