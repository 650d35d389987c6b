/*
 * Checks the NavigationDrawer by its panel, whose x goes from -300 when closed to 0 when open.
 * ShowDrawer starts the platform for a member, builds the menu from Template and returns it ready
 * for use. The tests then work it as a player would, by taps, drags and buttons, and let frames
 * pass for the slide, at 30 frames a second. What the buttons have opened is read from Opened.
 */
using kvo.engine.text;
using kvo.engine.ui;
using Vantor.Sdk;

namespace kvo.client.tests.account.sdk;

/// <summary>The platform's side menu. Its panel is 300 wide and comes from the left.</summary>
public sealed class DrawerTests : PlatformTest
{
    /// <summary>
    /// Indentation nests the objects, "+" adds a component, and "name = path:type" fills a field of
    /// the component above it. LAUNCH is replaced by ShowDrawer. Panel has to stay the last object,
    /// because ShowDrawer appends further children to it.
    /// </summary>
    const string Template = """
        Drawer 1280x720
          + NavigationDrawer
            launchType = LAUNCH
            menuButton = MenuButton:Button
            menuList = Panel
            draggableRect = Panel/Strip:DrawerStrip
            glassPane = Glass:FadeGroup
            swipeNavigationLeft = Hint:ImageView
            swipeNavigationRight = Hint:ImageView
            gameStoreButton = Panel/Store:Button
            myGamesButton = Panel/Mine:Button
            communityButton = Panel/Community:Button
            settingsButton = Panel/Settings:Button
            tosButton = Panel/Terms:Button
            inquiryButton = Panel/Inquiry:Button
            informationButton = Panel/News:Button
            recommendedGamesSectionHeader = Panel/Games
            recommendedGameButtons = Panel/One:Button, Panel/Two:Button
          Glass
            + ImageView
            + FadeGroup
            + Button
          MenuButton 40x40 at 1200,0
            + ImageView
            + Button
          Hint 40x40 at 100,0 off
            + ImageView
          Panel 300x720 at 0,0
            + ImageView
            Strip 40x720 at 260,0
              + ImageView
              + DrawerStrip
            Store 200x40 at 0,0
              + ImageView
              + Button
            Mine 200x40 at 0,50
              + ImageView
              + Button
        """;

    [Fact]
    public void The_drawer_opens_and_closes_in_three_tenths_of_a_second()
    {
        var drawer = ShowDrawer(NavigationDrawer.LaunchType.MenuButton);
        var panel = drawer.Object.Find("Panel")!.Place;
        Assert.Equal(-300f, panel.AnchoredPosition.X);

        drawer.SlideIn();
        float first = panel.AnchoredPosition.X;
        Frames(5);
        // Five of the nine frames have passed. An even slide would be at about -133, so the panel
        // moves faster at the beginning.
        Assert.InRange(panel.AnchoredPosition.X, -100f, -50f);
        Frames(6);
        // SlideIn itself doesn't move the panel: the value read directly after it is still -300.
        Assert.Equal((-300f, 0f), (first, panel.AnchoredPosition.X));

        // The point is to the right of the panel, which ends at 300, and a tap there closes the
        // menu.
        Tap(new Vector2(700, 300));
        Frames(11);
        Assert.Equal(-300f, panel.AnchoredPosition.X);
        Assert.False(NavigationDrawer.HasSwipeNavigationBeenShown);
    }

    // The finger stops before it is lifted, or is still fast: 17 pixels in a thirtieth of a second are 510 a second.
    [Theory]
    [InlineData(120, 1, false)]
    [InlineData(180, 1, true)]
    [InlineData(120, 17, true)]
    [InlineData(180, -17, false)]
    public void The_drawer_can_be_pulled_out_and_opens_by_its_place_or_speed(int way, int last, bool isOpen)
    {
        var drawer = ShowDrawer(NavigationDrawer.LaunchType.Swipe);
        var panel = drawer.Object.Find("Panel")!.Place;
        Assert.True(drawer.Object.Find("Hint")!.IsActive);

        Press(new Vector2(2, 300));
        // Goes to the last stop but one, so that the final move is exactly as long as the case
        // says. For 180 and -17 the finger goes to 199 and then back to 182.
        Move(new Vector2(2 + way - last, 300));
        Move(new Vector2(2 + way, 300));
        // The panel follows the finger: a way of 120 puts it at -180.
        Assert.Equal(way - 300f, panel.AnchoredPosition.X, 1f);
        Release(new Vector2(2 + way, 300));
        Frames(12);

        // A slow finger decides by place, with 120 and 180 on either side of half the width. A
        // fast one decides by direction, whatever the place.
        Assert.Equal(isOpen ? 0f : -300f, panel.AnchoredPosition.X);
        // The hint is still allowed during the slide, but it must have gone after these further
        // four seconds or so.
        Frames(130);
        Assert.False(drawer.Object.Find("Hint")!.IsActive);
        Assert.True(NavigationDrawer.HasSwipeNavigationBeenShown);
    }

    [Theory, InlineData(0, "MyGames"), InlineData(2, "Upgrade")]
    public void The_drawer_shows_games_to_members_and_an_invitation_to_guests(int member, string page)
    {
        var drawer = ShowDrawer(NavigationDrawer.LaunchType.MenuButton, member);
        var games = drawer.Object.Find("Panel/Games")!;
        Assert.True(games.IsActive);
        Assert.Equal("よあけの灯台", drawer.Object.Find("Panel/One")!.GetBelow<TextLabel>()!.Text);
        // There is one recommended game for two buttons, so the second is switched off.
        Assert.False(drawer.Object.Find("Panel/Two")!.IsActive);

        drawer.SlideIn();
        Frames(11);
        drawer.Object.Find("Panel/Mine")!.Get<Button>()!.Press();
        // The second press must not open the store again, as the list below has it once.
        for (int i = 0; i < 2; i++) drawer.Object.Find("Panel/Store")!.Get<Button>()!.Press();
        Frames(5);
        // Sorted, so the order in which the two pages were opened doesn't matter.
        Assert.Equal(["GameStore", page], Opened.Order());
    }

    NavigationDrawer ShowDrawer(NavigationDrawer.LaunchType launch, int member = 0)
    {
        Start(Platform.Members[member]);
        string[] names = ["Community", "Settings", "Terms", "Inquiry", "News", "Games", "One", "Two"];
        // Adds the remaining entries at the depth of Panel's children, 50 apart from 100 on, below
        // Store at 0 and Mine at 50. Each gets a label, from which a test can read the title of a
        // game.
        string entries = string.Concat(names.Select(static (name, index) =>
            $"\n    {name} 200x40 at 0,{100 + index * 50}\n      + ImageView\n      + Button"
                + "\n      Text\n        + TextLabel"));
        var drawer = Show<NavigationDrawer>(Template.Replace("LAUNCH", launch.ToString()) + entries);
        Frames(5);
        return drawer;
    }
}
