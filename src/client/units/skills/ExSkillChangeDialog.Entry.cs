namespace kvo.client.units;

public sealed partial class ExSkillChangeDialog
{
    /// <param name="player">The unit, with the skill that it uses at the moment.</param>
    /// <param name="onChange">Called with the index of the chosen skill.</param>
    public static void Open(int invId, PlayerData player, Action<int> onChange) =>
        WindowPageManager.Instance.OpenDialog<ExSkillChangeDialog>("UI/Unit/Unit_Detail_ExSkillChange.prefab", page =>
        {
            page.OnChange = onChange;
            page.Setup(invId, player);
        }, onlyOnce: true, order: CanvasOrder.UnitDetailTop);
}
