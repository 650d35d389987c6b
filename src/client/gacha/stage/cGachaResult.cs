using System.Collections;

namespace kvo.client.gacha;

/// <summary>
/// Everybody who has come with a draw. The page stays until its owner closes it: he hears which way the player takes.
/// <c>.Rewards.cs</c> tells what else came.
/// </summary>
public sealed partial class cGachaResult : WindowCreatePage
{
    const float LanternSeconds = 0.1f;

    /// <summary>The height of the extra prize above the close button when both stand in the middle.</summary>
    const float ExtraLift = 72f;

    [Template] Button m_redrawButton = null!;
    [Template] Button m_closeButton = null!;
    [Template] TextLabel m_possText = null!;
    [Template] SceneObject m_content = null!;
    [Template] cGachaResultIcon m_unitIconOrigin = null!;

    /// <summary>Shown when all lanterns hang on the rope.</summary>
    [Template] SceneObject m_completeObject = null!;
    [Template] SceneObject m_omakeRoot = null!;

    /// <summary>Its text holds "X1" for the name, "X2" and "X3" for the numbers before and after.</summary>
    [Template] TextLabel m_omakeText = null!;

    readonly Dictionary<cGachaStateData.Data, cGachaResultIcon> m_drawIconFunctionDataDictionary = [];
    cGachaStateData m_data = null!;

    public Action? OnCloseAction { get; set; }

    /// <summary>Gets the number of prizes that another draw would bring.</summary>
    public Action<long>? OnRedrawAction { get; set; }
    public Action<cIconKeysData>? OnIconSelectAction { get; set; }

    public void Setup(cGachaStateData state)
    {
        m_data = state;
        foreach (var prize in state.gachaDataArray) AddIcon(prize);
        m_possText.Text = cMessageExpand.GetText(
            eMessage.GACHA_POSSESS_COUNT, UserData.Instance.GetAllPossUnitData().Count);
        ShowExtra();
        m_redrawButton.Interactable = GachaDataBase.Instance.GetEnclosure(state.gachaId) is { IsStepupGacha: false }
            && UserData.Instance.GachaState.CanDraw(state.gachaId);
        CanvasCoverManager.Instance.FadeScreenColor(1, Color.Clear, null);
        SceneObject.FindAnywhere<GachaStateController>()?.ClearOutsideRangeBackButton();
        SetBackAction(() =>
        {
            OnCancelButton();
            return true;
        });
        AddStartOpenFunction(CompleteEvent);
        AddFinishOpenFunction(OnOpened);
    }

    /// <summary>For draws outside of the tab: there is no other one.</summary>
    public void SetSimpleSetting()
    {
        m_redrawButton.Object.IsActive = false;
        MoveToMiddle(m_closeButton.Place, 0f);
        MoveToMiddle(m_omakeRoot.Place, ExtraLift);
    }

    static void MoveToMiddle(Placement place, float lift)
    {
        place.AnchorMin = place.AnchorMax = new Vector2(0.5f, place.AnchorMin.Y);
        place.AnchoredPosition = new Vector2(0f, place.AnchoredPosition.Y + lift);
    }

    public void OnRedrawButton()
    {
        if (GachaDataBase.Instance.GetEnclosure(m_data.gachaId) is { } gacha)
            OnRedrawAction?.Invoke(gacha.CalcMaxDrawable());
    }

    public void OnCancelButton() => OnCloseAction?.Invoke();

    void AddIcon(cGachaStateData.Data prize)
    {
        var cell = m_unitIconOrigin.Object.Copy(m_content).Get<cGachaResultIcon>()!;
        cell.Object.IsActive = true;
        cell.OnIconSelectAction = icon => OnIconSelectAction?.Invoke(icon);
        prize.GachaData.ChangeIconType(eIconType.UnitList);
        cell.Setup(prize.GachaData, onSetup: static icon => icon.IsOriginIcon = true);
        m_drawIconFunctionDataDictionary.Add(prize, cell);
        if (cell.GetIcon() is UnitIcon unit)
        {
            unit.DrawNewObject(prize.IsNew);
            unit.DrawPointUp(prize.IsPointUP);
            unit.ShowLevel(prize.Level);
        }
        else if (cell.GetIcon() is ItemIcon item)
            item.SetItemCount(eItemIconFaceType.Count, ItemIcon.CountFormat.Count, prize.Count, 0);
    }

    void ShowExtra()
    {
        var extra = m_data.extraDataArray.FirstOrDefault();
        var before = m_data.extraPrevDataArray.Find(icon => icon.GetIconName() == extra?.GetIconName());
        m_omakeRoot.IsActive = before != null;
        if (extra == null || before == null) return;

        m_omakeText.Text = m_omakeText.Text.Replace("X1", extra.GetIconName())
            .Replace("X2", $"{before.GetNumAtInit()}").Replace("X3", $"{extra.GetPossNum()}");
    }

    void CompleteEvent()
    {
        if (m_data.gachaDataArray.Exists(static prize => prize.IsNew && IsRarest(prize)))
            Global.IsItOpportunityToRequestReview();
        StartRoutine(HangUp());
    }

    /// <summary>Lets the lanterns drop onto the rope one after the other, the rarest last.</summary>
    IEnumerator HangUp()
    {
        foreach (var (_, cell) in m_drawIconFunctionDataDictionary.OrderBy(static entry => IsRarest(entry.Key)))
        {
            cell.PlayEvent();
            yield return Wait.RealSeconds(LanternSeconds);
        }
        m_completeObject.IsActive = true;
    }

    static bool IsRarest(cGachaStateData.Data prize) => prize.GachaData is cIconKeysDataUnit unit
        && unit.UnitData.RarityData.ToRarity() == CharacterType.RarityType.SSR;

    void OnOpened()
    {
        if (TutorialManager.Instance.IsEndTutorial) CanvasCoverManager.Instance.StartRoutine(TellRewards());
        else if (TutorialManager.Instance.CurrentTutorialStep == eTutorialStep.Trans_Deck)
            TutorialManager.Instance.SetupTutorial(m_closeButton, eMessage.TUTORIAL_GACHA_END);
    }
}
