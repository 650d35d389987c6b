using kvo.api;

namespace kvo.client.units;

/// <summary>
/// Shows the five abilities that a unit can awaken with its points, each as a lantern. To choose others, the player
/// resets all of them.
/// <para><c>.Item.cs</c> turns fruits into points.</para>
/// </summary>
public sealed partial class AwakeAbilityDialog : WindowCreatePage
{
    /// <param name="Id">The place, from 1 on.</param>
    /// <param name="Effect">What the ability does, with the numbers of this unit.</param>
    /// <param name="Enable">Whether the ability is awakened.</param>
    public sealed record Data(int Id, int AbilityId, string Name, string Effect, int Cost, bool Enable);

    const int QuestionOrder = CanvasOrder.AboveMain;

    [Template] AwakeLantern[] m_abilityButtonList = [];

    /// <summary>The points that are left.</summary>
    [Template] TextLabel m_cost = null!;
    [Template] Button m_ResetButton = null!;

    /// <summary>The effect that comes when all five are awakened, and the cover that hides it until then.</summary>
    [Template] TextLabel m_compText = null!;
    [Template] SceneObject m_CompCover = null!;
    [Template] SceneObject m_completed = null!;
    [Template] SceneObject m_window = null!;

    IReadOnlyList<Data> m_data = [];
    int m_invId;

    /// <summary>Called with the places that shall be awakened; an empty array is a reset.</summary>
    public Action<int[]>? CloseAction { get; set; }
    public Action<eVoiceType>? OnPlayVoiceAwakeAbility { get; set; }
    public Action<string>? OnPlayToastAction { get; set; }

    /// <param name="max">All points that the unit has got so far.</param>
    public void Setup(int invId, int max, IReadOnlyList<Data> data)
    {
        bool isSame = m_invId == invId;
        var before = m_data;
        (m_invId, m_data) = (invId, data);
        int left = max - data.Where(static ability => ability.Enable).Sum(static ability => ability.Cost);
        cTextUtl.SetText(m_cost, left);
        for (int i = 0; i < data.Count; i++)
        {
            m_abilityButtonList[i].Setup(data[i], left);
            if (isSame && data[i].Enable && !before[i].Enable) m_abilityButtonList[i].Light();
        }
        m_ResetButton.AllowUnless(!data.Any(static ability => ability.Enable) ? eMessage.AWAKING_NONE
            : PlayerValues.Gold < WireLimits.AwakeningResetPrice ? eMessage.CLASS_CHANGE_SHORTAGE : null);
        if (GameDataFactory.Instance.CreatePossUnitFromInvId(invId) is not { } unit) return;

        m_compText.Text = unit.AwakedBonusText;
        m_CompCover.IsActive = !unit.IsAwakingCompleted;
        m_completed.IsActive = unit.IsAwakingCompleted;
        SetupUnitAwakeItem(unit);
    }

    public void OnCloseButton() => Close();

    public void ChangeAwake(int index)
    {
        var wanted = m_data[index];
        Ask(cMessageExpand.GetMessage(eMessage.UNIT_AWAKING_BUTTON, wanted.Name, wanted.Effect, wanted.Cost), () =>
        {
            CloseAction?.Invoke([.. m_data.Where(ability => ability.Enable || ability == wanted)
                .Select(static ability => ability.Id)]);
            OnPlayVoiceAwakeAbility?.Invoke(eVoiceType.AwakingAbility);
        });
    }

    public void OnResetButton() =>
        Ask(cMessageExpand.GetMessage(eMessage.UNIT_AWAKING_RESET), () => CloseAction?.Invoke([]));

    static void Ask(MessageData question, Action decide) => WindowMessagePopupManager.BaseYesNoWindow(
        QuestionOrder, question,
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_YES),
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_NO), decide);
}
