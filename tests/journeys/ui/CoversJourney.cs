/*
 * Checks how the covers over the screen behave when several callers show and remove them, and how
 * fades treat touches and callbacks. The tests call CanvasCoverManager directly and read the
 * result through IsUp, IsInputBlocked and Touched. They share one running title, which the
 * constructor clears before each test.
 */
using kvo.client.ui;
using static kvo.client.ui.CanvasCoverManager.Type;

namespace kvo.journeys.ui;

public sealed class CoversJourney : IClassFixture<RunningTitle>
{
    readonly RunningTitle m_game;

    public CoversJourney(RunningTitle game)
    {
        m_game = game;
        // xUnit creates this class anew for each test but keeps the fixture, so what an earlier
        // test left behind has to go first.
        game.Clear();
    }

    static CanvasCoverManager Covers => CanvasCoverManager.Instance;
    /// <summary>
    /// Callers show other types; this one comes up along with them and blocks the input.
    /// </summary>
    static bool IsInputBlocked => IsUp(CanvasCover);
    static bool IsUp(CanvasCoverManager.Type type) => Covers.GetCanvasCover(type)!.IsActive;

    /// <summary>Who gets a touch in the middle of the screen.</summary>
    string? Touched => m_game.Driver.Host.Pointers.HitAt(new(640f, 360f))?.Name;

    /// <summary>
    /// Connecting is called twice and Download once. The first release leaves one call for
    /// Connecting, so it stays up; after the second only Download remains, which keeps its text and
    /// the block.
    /// </summary>
    [Fact]
    public void Input_stays_blocked_until_all_three_callers_have_released_it()
    {
        Covers.SetActiveCover(Connecting, true);
        Covers.SetActiveCover(Download, true);
        Covers.SetActiveCover(Connecting, true);
        Covers.SetActiveCover(Connecting, false);
        Assert.True(IsUp(Connecting));

        Covers.SetActiveCover(Connecting, false);
        Assert.Equal((false, true, true, true), (IsUp(Connecting), IsUp(Download), IsUp(LoadingText), IsInputBlocked));
        Covers.SetActiveCover(Download, false);
        Assert.False(Covers.IsAnyCoverCalled);
        Assert.False(IsInputBlocked);
    }

    /// <summary>
    /// Download was never shown, so its removal must not use up the one call of Connecting. The
    /// manager reports the mistake, hence ExpectTrouble.
    /// </summary>
    [Fact]
    public void Removing_a_cover_too_often_does_not_remove_that_of_another_caller()
    {
        m_game.ExpectTrouble();
        Covers.SetActiveCover(Connecting, true);
        Covers.SetActiveCover(Download, false);
        Assert.True(IsInputBlocked);
        Covers.SetActiveCover(Connecting, false);
        Assert.False(IsInputBlocked);
    }

    [Fact]
    public void All_covers_can_be_removed_at_once()
    {
        m_game.ExpectTrouble(); // the title knows no tips yet
        // Three calls need three releases normally, but a single reset must end them.
        for (int i = 0; i < 3; i++) Covers.SetActiveCover(Download, true);
        Covers.SetActiveCover(Tips, true);
        Covers.SetInputCover(true);
        Covers.SetAdvCover(true);
        Covers.ResetAllCover();
        Assert.Equal((false, false, false, false),
            (IsUp(Download), IsUp(Tips), IsUp(LoadingText), Covers.IsAnyCoverCalled));
        Assert.Null(m_game.Driver.Find("CanvasManagerContent/Input"));
        Assert.Null(m_game.Driver.Find("CanvasManagerContent/Story"));
    }

    [Fact]
    public void Loading_a_dialog_does_not_remove_the_covers_of_others()
    {
        m_game.ExpectTrouble();
        Covers.SetActiveCover(Connecting, true);
        // Opened and disposed at once: it may take back only its own block.
        using (new CanvasCoverWhileLoadingDialog()) { }
        Assert.True(IsInputBlocked);
        Covers.SetActiveCover(Connecting, false);

        using (new CanvasCoverWhileLoadingDialog()) Assert.True(IsInputBlocked);
        Assert.False(IsInputBlocked);
    }

    [Fact]
    public void A_fade_that_is_replaced_by_another_one_still_calls_back()
    {
        var ended = new List<string>();
        Covers.FadeInScreen(() => ended.Add("dark"));
        m_game.Driver.Frames(10);
        Covers.FadeOutScreen(() => ended.Add("bright"));
        // No frame has passed since the second fade began, so the replaced one calls back
        // immediately and not at its planned end.
        Assert.Equal(["dark"], ended);
        m_game.Driver.Frames(32);
        Assert.Equal(["dark", "bright"], ended);
    }

    [Fact]
    public void Touches_are_blocked_while_the_screen_gets_dark_but_not_while_the_picture_comes_back()
    {
        Covers.FadeInScreen(null);
        m_game.Driver.Frames(10);
        Assert.Equal("Fade", Touched);
        Covers.FadeOutScreen(null);
        m_game.Driver.Frames(10);
        Assert.NotEqual("Fade", Touched);
        // Together with the ten frames above this makes 32, enough to end the fade before the next
        // test.
        m_game.Driver.Frames(22);
    }
}
