using System.Collections;

namespace kvo.client.units;

/// <summary>Shows how the unit rises in level after the server has accepted the items.</summary>
public sealed partial class cPopupUnitLevelUp
{
    [Template] TimelinePlayer m_levelUpAnimation = null!;

    /// <summary>The player may close this window at once, so the effect runs as a routine of another object.</summary>
    IEnumerator UnitLevelUpComplete(PlayerData before, UnitBasisData result)
    {
        if (GameDataFactory.Instance.CreatePlayerData(result, isRental: false) is not { } unit) yield break;

        bool isLevelUp = before.Level != unit.Level;
        foreach (var item in m_items.Values) item.ShowUse();
        OnStartUnitLevelUp?.Invoke();
        yield return GrowthMoment.Play(m_levelUpAnimation, isLevelUp ? eToastType.LevelUp : eToastType.Center,
            isLevelUp ? eMessage.LEVEL_UP1 : eMessage.GET_EXP_TEXT);
        if (!IsAlive) yield break;

        if (isLevelUp) OnPlayVoiceUnitLevelUp?.Invoke(unit.IsLevelMax ? eVoiceType.LevelUp_1 : eVoiceType.LevelUp_2);
        RunningNumbers.Follow(m_unitLevelUpParamsView, () => UnitLevelUpCompleteEvent?.Invoke(unit));
        yield return OpenScenario(before, unit);
    }
}
