using ServerData;

namespace kvo.client.units;

/// <summary>The page of a support unit, with its skill and its ability, which can both be raised.</summary>
public sealed partial class HomeWindowPageBomDetail : UnitPageBase
{
    [Template] BomStatusView m_bomStatusView = null!;
    [Template] TimelinePlayer m_SkillLevelupEffect = null!;
    [Template] TimelinePlayer m_abilityLevelupEffect = null!;

    PlayerData m_basePlayerData = null!;

    /// <summary>Whether the list holds cards instead of the player's support units.</summary>
    bool m_showsCards;

    protected override void ShowOther(int id)
    {
        SetPlayerData(m_showsCards
            ? GameDataFactory.Instance.CreateBomData(new UnitBasisData(new PlayerUnit { cardId = id }))
            : GameDataFactory.Instance.CreatePossBomFromInvId(id));
        ShowFigure(m_basePlayerData.ResourceId, m_basePlayerData.PictureDrawIllust);
    }

    void Init(cIconKeysDataUnit icon, Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction)
    {
        Setup(icon, getShiftFunction);
        m_bomStatusView.OnReinExSkillAction = OnReinExSkill;
        m_bomStatusView.OnReinPassiveSkillAction = OnReinPassiveSkill;
        SetPlayerData((PlayerData)icon.UnitData);
        AddStartOpenFunction(() => ShowFigure(m_basePlayerData.ResourceId, m_basePlayerData.PictureDrawIllust));
    }

    void SetPlayerData(PlayerData? bom)
    {
        if (bom == null) return;

        m_basePlayerData = bom;
        ShowPlace(bom.Attribute);
        m_bomStatusView.Setup(bom);
        bool isHighest = UpgradeWindow is BomSkillDialog
            ? bom.SkillLevel == bom.MaxSkillLevel : bom is BomData own && own.AbilityLevel == own.MaxAbilityLevel;
        if (isHighest) UpgradeWindow?.Close();
        else (UpgradeWindow as BomUpgradeDialog)?.Setup(bom);
    }

    void OnReinExSkill()
    {
        if (m_basePlayerData.GetSkillRecipeId() != 0)
            Ask<BomSkillDialog>("UI/Unit/Bom_Detail_ExSkill.prefab",
                m_basePlayerData.SkillLevel == m_basePlayerData.MaxSkillLevel,
                () => ServerAccessManager.Instance.ReinforceBomExSkill(IconData.Id,
                    reply => Celebrate(reply.enforceBom, m_SkillLevelupEffect), onError: null));
    }

    void OnReinPassiveSkill()
    {
        if (m_basePlayerData is BomData own && own.GetAbility() is { } ability && ability.GetRecipeId() != 0)
            Ask<BomAbilityDialog>("UI/Unit/Bom_Detail_ProtectionSkill.prefab",
                own.AbilityLevel == own.MaxAbilityLevel,
                () => ServerAccessManager.Instance.ReinforceBomPassiveSkill(IconData.Id,
                    reply => Celebrate(reply.enforceBom, m_abilityLevelupEffect), onError: null));
    }

    void Ask<T>(string path, bool isHighest, Action raise) where T : BomUpgradeDialog
    {
        if (UpgradeWindow is { IsClosing: true }) return;
        if (isHighest)
        {
            UpgradeWindow?.Close();
            PlayToast(cMessageExpand.GetText(eMessage.MAXIMUM_SKILL_LEVEL));
            return;
        }
        ToggleUpgrade<T>(path, dialog =>
        {
            dialog.OnReinAction = raise;
            dialog.Setup(m_basePlayerData);
        });
    }

    void Celebrate(PlayerUnit raised, TimelinePlayer light) => CanvasCoverManager.Instance.StartRoutine(
        GrowthMoment.Play(light, eToastType.LevelUp, eMessage.LEVEL_UP1, () =>
        {
            if (IsAlive)
                RunningNumbers.Follow(m_bomStatusView,
                    () => SetPlayerData(GameDataFactory.Instance.CreateBomData(new UnitBasisData(raised))));
        }));
}
