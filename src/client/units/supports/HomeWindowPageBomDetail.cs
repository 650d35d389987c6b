/*
 * Connects a support unit's page to the two dialogs that raise its skill and its ability. Init
 * hooks both buttons of the status view before the shared Setup runs. A tap goes through Ask,
 * which opens the matching dialog; its decision sends the request to the server, and the success
 * callback runs Celebrate.
 */
namespace kvo.client.units;

/// <summary>The page of a support unit, with its skill and its ability, which can both be raised.</summary>
public sealed partial class HomeWindowPageBomDetail : UnitPageBase
{
    [Template] BomStatusView m_bomStatusView = null!;
    [Template] TimelinePlayer m_SkillLevelupEffect = null!;
    [Template] TimelinePlayer m_abilityLevelupEffect = null!;

    protected override void ShowValues() => m_bomStatusView.Setup(Unit);

    void Init(cIconKeysDataUnit icon, Func<int, PlayerData?> find,
        Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction)
    {
        m_bomStatusView.OnReinExSkillAction = OnReinExSkill;
        m_bomStatusView.OnReinPassiveSkillAction = OnReinPassiveSkill;
        Setup(icon, find, getShiftFunction);
        AddStartOpenFunction(() => ShowFigure(Unit.PictureDrawIllust));
    }

    void OnReinExSkill()
    {
        // Recipe id 0 means that this skill can't be raised, so the tap does nothing.
        if (Unit.GetSkillRecipeId() != 0)
            Ask<BomSkillDialog>("UI/Unit/Bom_Detail_ExSkill.prefab", () => Unit.SkillLevel == Unit.MaxSkillLevel,
                () => ServerAccessManager.Instance.ReinforceBomExSkill(
                    IconData.Id, _ => Celebrate(m_SkillLevelupEffect), onError: null));
    }

    void OnReinPassiveSkill()
    {
        if ((Unit as BomData)?.GetAbility() is { } ability && ability.GetRecipeId() != 0)
            Ask<BomAbilityDialog>("UI/Unit/Bom_Detail_ProtectionSkill.prefab",
                () => Unit is BomData own && own.AbilityLevel == own.MaxAbilityLevel,
                () => ServerAccessManager.Instance.ReinforceBomPassiveSkill(
                    IconData.Id, _ => Celebrate(m_abilityLevelupEffect), onError: null));
    }

    /// <summary>
    /// The highest level is asked for through a function, so each call compares the current Unit:
    /// at level 4 of 5 the dialog is set up, at 5 of 5 it is closed.
    /// </summary>
    void Ask<T>(string path, Func<bool> isHighest, Action raise) where T : BomUpgradeDialog
    {
        // A tap while the dialog is still closing is dropped.
        if (UpgradeWindow is { IsClosing: true }) return;
        if (isHighest())
        {
            UpgradeWindow?.Close();
            PlayToast(cMessageExpand.GetText(eMessage.MAXIMUM_SKILL_LEVEL));
            return;
        }
        ToggleUpgrade<T>(path, dialog => dialog.OnReinAction = raise, dialog =>
        {
            if (isHighest()) dialog.Close();
            else dialog.Setup(Unit);
        });
    }

    /// <summary>
    /// The routine is started on the cover manager, not on this page, and gets the refresh of the
    /// status view as a callback.
    /// </summary>
    void Celebrate(TimelinePlayer light) => CanvasCoverManager.Instance.StartRoutine(
        GrowthMoment.Play(light, eToastType.LevelUp, eMessage.LEVEL_UP1, () => ShowAgain(m_bomStatusView)));
}
