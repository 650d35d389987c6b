using System.Collections;

namespace kvo.client.gacha;

/// <summary>
/// All units of a draw. The page stays open until its owner closes it, who is told what the player wants to do next.
/// <c>.Rewards.cs</c> shows everything else that the draw has brought.
/// </summary>
public sealed partial class cGachaResult : WindowCreatePage
{
    const float LanternSeconds = 0.1f;

    /// <summary>How far the extra prize stands above the close button when both are in the middle.</summary>
    const float ExtraLift = 72f;

    [Template] Button m_redrawButton = null!;
    [Template] Button m_closeButton = null!;
    [Template] TextLabel m_possText = null!;
    [Template] SceneObject m_content = null!;
    [Template] cGachaResultIcon m_unitIconOrigin = null!;

    /// <summary>Shown when all lanterns have appeared.</summary>
    [Template] SceneObject m_completeObject = null!;
    [Template] SceneObject m_omakeRoot = null!;

    /// <summary>Its text contains "X1" for the name, and "X2" and "X3" for the numbers before and after.</summary>
    [Template] TextLabel m_omakeText = null!;
    [Template] cPlaySe m_sound = null!;

    readonly Dictionary<cGachaStateData.Data, cGachaResultIcon> m_drawIconFunctionDataDictionary = [];
    cGachaStateData m_data = null!;

    public Action? OnCloseAction { get; set; }

    /// <summary>Called with the number of prizes of the next draw, if the player wants to draw again.</summary>
    public Action<long>? OnRedrawAction { get; set; }
    public Action<cIconKeysData>? OnIconSelectAction { get; set; }

    public void Setup(cGachaStateData state)
    {
        m_data = state;
        foreach (var prize in state.gachaDataArray) AddIcon(prize);
        m_possText.Text = cMessageExpand.GetText(
            eMessage.GACHA_POSSESS_COUNT, UserData.Instance.GetAllPossUnitData().Count);
        ShowExtra();
        if (GachaDataBase.Instance.GetEnclosure(state.gachaId) is not { IsStepupGacha: false }
            // The tutorial's draw can be made only once.
            || !TutorialManager.Instance.IsEndTutorial)
            m_redrawButton.AllowUnless(eMessage.GACHA_NO_REDRAW);
        else cGachaButton.AllowDraws(m_redrawButton, state.gachaId);
        CanvasCoverManager.Instance.FadeScreenColor(1, Color.Clear, null);
        SetBackAction(() =>
        {
            OnCancelButton();
            return true;
        });
        AddStartOpenFunction(CompleteEvent);
        AddFinishOpenFunction(OnOpened);
    }

    /// <summary>Hides the button for another draw, for draws outside of the tab.</summary>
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
        // The page also appears whenever the player comes back from one of its units, and is silent then.
        m_sound.Play();
        if (m_data.gachaDataArray.Exists(static prize => prize.IsNew && IsRarest(prize)))
            Global.IsItOpportunityToRequestReview();
        StartRoutine(HangUp());
    }

    /// <summary>Shows the lanterns one after the other, the rarest last.</summary>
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
        if (TutorialManager.Instance.IsEndTutorial) SceneChanger.Instance.StartInScene(ShowRewards());
        else if (TutorialManager.Instance.CurrentTutorialStep == eTutorialStep.Trans_Deck)
            TutorialManager.Instance.SetupTutorial(m_closeButton, eMessage.TUTORIAL_GACHA_END);
    }
}
