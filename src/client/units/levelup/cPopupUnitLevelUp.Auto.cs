namespace kvo.client.units;

/// <summary>
/// Chooses items up to the highest level: the strongest first, as long as they don't give too much. One more strong
/// item is used only if all weaker ones together aren't enough.
/// </summary>
public sealed partial class cPopupUnitLevelUp
{
    public void AutoButton()
    {
        foreach (var item in m_items.Values) item.UseNum = 0;
        var owned = m_items.Values.Where(static item => item.HasPossItem)
            .OrderByDescending(static item => item.ExpOfOne).ToList();
        for (int i = 0; i < owned.Count; i++)
        {
            long need = Predicted?.NeedMaxLevelExp ?? 0;
            if (need < 1) break;

            long exp = owned[i].ExpOfOne;
            var (whole, rest) = exp == 0 ? (0, need) : Math.DivRem(need, exp);
            if (rest > 0 && owned.Skip(i + 1).Sum(static item => item.ExpOfOne * item.PossNum) < rest) whole++;
            owned[i].OnAddUseNum((int)Math.Min(owned[i].PossNum, whole));
        }
        UpdateUI();
    }
}
