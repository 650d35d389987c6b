namespace kvo.client.flow;

/// <summary>
/// The tabs of the home, each with the command that shows it. A new tab needs a line here and a button in the footer's
/// template.
/// </summary>
public static class HomeTabs
{
    static readonly Dictionary<eHomeStateData, Func<WindowStateManager.SceneStateCmd>> Commands = new()
    {
        [eHomeStateData.Home] = static () => new HomeStateController.StateCmd(),
        [eHomeStateData.Unit] = static () =>
            new UnitStateController.StateCmd(UnitStateController.MainState.None, null, openDetail: false),
        [eHomeStateData.Story] = static () =>
            new StoryPageStateController.StateCmd(StoryStateType.MainState.Unit, targetId: 0),
        [eHomeStateData.Quest] = static () => new QuestStateController.StateCmd(eQuestCategory.None),
        [eHomeStateData.Gacha] = static () => new GachaStateController.StateCmd(""),
        [eHomeStateData.Shop] = static () =>
            new ShopStateController.StateCmd(eShopWindowType.None, shopTabId: 0, shopItemId: 0),
        [eHomeStateData.Mission] = static () => new MissionStateController.StateCmd(),
        [eHomeStateData.Deck] = static () => new DeckStateController.StateCmd(),
    };

    /// <summary>Null for a state that has no tab, such as the menu.</summary>
    public static WindowStateManager.SceneStateCmd? CommandOf(eHomeStateData state) =>
        Commands.GetValueOrDefault(state)?.Invoke();
}
