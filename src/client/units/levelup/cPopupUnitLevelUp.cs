/*
 * Lets the player pick amounts of experience items for one unit, previews the result and sends the
 * choice to the server. Setup has to come first, since it stores the unit's number and builds the
 * item rows. The rows themselves hold the selection: a changed amount runs UpdateUI, which
 * predicts the unit from all rows again and redraws values and buttons. OnDecideButton sends the
 * same selection, and the reply starts the routine that plays the effect and raises the events.
 */
namespace kvo.client.units;

/// <summary>
/// Raises a unit's level with items that give experience. The player sees the new values before deciding.
/// <para><c>.Auto.cs</c> chooses items automatically, <c>.Moment.cs</c> shows the result.</para>
/// </summary>
public sealed partial class cPopupUnitLevelUp : WindowCreatePage
{
    const string MaterialCategory = "unit_exp";

    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] cUnitLevelUpParamsView m_unitLevelUpParamsView = null!;
    [Template] SceneObject m_ItemArea = null!;

    /// <summary>Copied for each kind of material.</summary>
    [Template] cLevelUpItemView m_levelUpItemOriginal = null!;
    [Template] Button m_decideButton = null!;
    [Template] Button m_resetButton = null!;
    [Template] Button m_autoSelectButton = null!;

    /// <summary>Tells how the unit can go on when its class allows no higher level.</summary>
    [Template] SceneObject m_nextClass = null!;

    /// <summary>Shown instead when the unit can't grow any further here.</summary>
    [Template] SceneObject m_highest = null!;

    /// <summary>
    /// Keyed by wallet name, so that a repeated Setup refreshes the existing rows and copies the
    /// template only for new names.
    /// </summary>
    readonly Dictionary<string, cLevelUpItemView> m_items = [];
    int m_unitInvId;

    /// <summary>Raised with the unit as it is after the change, to show it here and elsewhere.</summary>
    public event Action<PlayerData>? UnitLevelUpCompleteEvent;
    public event Action<eVoiceType>? OnPlayVoiceUnitLevelUp;
    public event Action? OnStartUnitLevelUp;

    /// <summary>
    /// Built from the rows at each read; rows with an amount of 0 are left out.
    /// </summary>
    IReadOnlyCollection<UnitCommonDataManager.MaterialData> UsingMaterials =>
        [.. m_items.Values.Where(static item => item.UseNum > 0).Select(static item => item.MaterialData)];

    PlayerData? Present => GameDataFactory.Instance.CreatePossUnitFromInvId(m_unitInvId);

    PlayerData? Predicted => UnitCommonDataManager.Instance.CreatePredictUnitData(m_unitInvId, UsingMaterials);

    public void Setup(int unitInvId, PlayerData playerData, int orderInLayer)
    {
        m_unitInvId = unitInvId;
        m_canvasOrderController.SetupUICanvas(orderInLayer);
        m_unitLevelUpParamsView.Setup(unitInvId, playerData, orderInLayer);
        SetupItemIcons(playerData);
        ShowButtons(playerData);
    }

    public void OnResetUsingMaterials()
    {
        foreach (var item in m_items.Values) item.UseNum = 0;
        UpdateUI();
    }

    public void OnDecideButton()
    {
        // The unit is read before the request, because UnitLevelUpComplete compares its level with
        // the one in the reply: 10 and 12 count as a level-up, 10 and 10 only as gained
        // experience.
        if (UsingMaterials is not { Count: > 0 } materials || Present is not { } before) return;

        ServerAccessManager.Instance.ReinforceUnit(m_unitInvId, materials, reply =>
            SceneChanger.Instance.StartInScene(UnitLevelUpComplete(before, new(reply.enforceUnit))),
            onError: null);
    }

    public void OnClose() => Close();

    /// <summary>Items that the player doesn't have get a row, too.</summary>
    void SetupItemIcons(PlayerData playerData)
    {
        var wallet = cWalletManager.Instance;
        foreach (string name in wallet.GetWalletNames(MaterialCategory))
        {
            if (wallet.CreateWallet(MaterialCategory, name, wallet.GetPossessCount(MaterialCategory, name))
                is not { } entry) continue;

            if (!m_items.TryGetValue(name, out var row))
            {
                m_items[name] = row = m_levelUpItemOriginal.Object.Copy(m_ItemArea).Get<cLevelUpItemView>()!;
                row.Object.IsActive = true;
                row.UseNumChangeEvent = UpdateUI;
                // Evaluated at each call, so the items chosen in all rows count together. Without
                // a prediction the answer is no.
                row.CanItemUseFunc = () => Predicted is { IsLevelMax: false };
                row.OnMaxExpFunc = () => Predicted?.NeedMaxLevelExp ?? 0;
            }
            row.Setup(new(new cIconKeysDataWallet(eIconType.ViewerItem, entry), 0), entry.Value, playerData);
        }
        m_levelUpItemOriginal.Object.IsActive = false;
    }

    void UpdateUI()
    {
        // If either unit can't be created, the values and buttons stay as they were.
        if (Present is not { } before || Predicted is not { } after) return;

        m_unitLevelUpParamsView.Setup(before, after);
        ShowButtons(after);
    }

    void ShowButtons(PlayerData after)
    {
        // The highest level takes precedence over missing items; null means that there is no
        // refusal.
        eMessage? refusal = after.IsLevelMax ? eMessage.MAXIMUM_SKILL_LEVEL
            : !m_items.Values.Any(static item => item.HasPossItem) ? eMessage.ITEM_NONE_USABLE : null;
        m_autoSelectButton.AllowUnless(refusal);
        // A refusal only counts while nothing is chosen. If the chosen items bring the unit to its
        // highest level, automatic selection is off, but the player can still decide or reset.
        foreach (var button in (Button[])[m_decideButton, m_resetButton])
            button.AllowUnless(UsingMaterials.Count == 0 ? refusal ?? eMessage.ITEM_CHOOSE_FIRST : null);
        // Judged by the predicted unit, so one of the two hints can appear while items are still
        // being chosen. Below the highest level both are hidden.
        m_nextClass.IsActive = after is { IsLevelMax: true, IsMaxClassChange: false };
        m_highest.IsActive = after is { IsLevelMax: true, IsMaxClassChange: true };
        foreach (var item in m_items.Values) item.ShowWhetherMoreHelps(after.IsLevelMax);
    }
}
