/*
 * Tests how pages and their parts fade in and out with motions taken from templates. Page stores
 * and preloads a motion of five frames for both directions and shows a page, switched off, between
 * two others. While a motion plays, the page hangs inside it and returns to its place afterwards.
 * The tests therefore check the hierarchy and the callbacks, and how long a part keeps playing
 * while something loads.
 */
using kvo.engine.sound;
using kvo.engine.web;
using kvo.server.hosting;

namespace kvo.client.tests.ui;

public sealed class MotionObjectTests : UiTest
{
    const string Motion = """
        Motion
          Control
            + TimelinePlayer
              m_playOnEnable = no
              m_frames = 5
        """;

    readonly List<string> m_heard = [];

    /// <summary>The second of three pages.</summary>
    MotionObject Page(string motions)
    {
        string[] paths = [MotionObjectExpand.GetPrefabPath(FadeInOutMotion.PopUp_ScaleIn),
            MotionObjectExpand.GetPrefabPath(FadeInOutMotion.PopUp_ScaleOut)];
        Store(static (path, writer) => writer.AddTemplate(path, Motion), paths);
        Run(Preload());
        // The motions are inserted as lines of the template, so callers indent further lines by
        // the same six spaces.
        return Show($"Pages\n  A\n  Page off\n    + MotionObject\n      {motions}\n  B").Find<MotionObject>("Page")!;

        System.Collections.IEnumerator Preload()
        {
            foreach (var path in paths) yield return GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(path);
        }
    }

    Action Hear(string what) => () => m_heard.Add(what);

    [Fact]
    public void A_page_returns_to_its_parent_after_its_motion()
    {
        var page = Page("m_FadeInMotion = PopUp_ScaleIn\n      m_FadeOutMotion = PopUp_ScaleOut");
        var pages = page.Object.Parent!;
        page.PlayFadeIn(Hear("in"));
        // The motion's object takes the page's position 1 among its siblings, and the page moves
        // below its Control.
        Assert.Equal((true, "Control", 1),
            (page.IsPlaying, page.Object.Parent!.Name, page.Object.Parent.Parent!.SiblingIndex));
        // A motion that is interrupted calls back all the same.
        page.PlayFadeOut(() => m_heard.Add($"out {page.Object.IsActive}"));
        Assert.Equal(["in"], m_heard);
        Frames(8);
        // The callback still sees the page active. It is switched off only afterwards, as the next
        // check shows.
        Assert.Equal(["in", "out True"], m_heard);
        // Three children mean that the motion's object is gone and the page is back between A and
        // B.
        Assert.Equal((pages, 1, 3, false),
            (page.Object.Parent, page.Object.SiblingIndex, pages.Children.Count, page.Object.IsActive));
    }

    [Fact]
    public void A_page_without_a_motion_appears_at_once()
    {
        var page = Page("m_FadeOutMotion = PopUp_ScaleOut");
        page.PlayFadeIn(Hear("in"));
        Frames(8);
        Assert.Equal((true, 0), (page.Object.IsActive, m_heard.Count));
        // Without a motion nothing ends by itself, so the callback waits for Stop, however many
        // frames pass.
        page.Stop();
        Assert.Equal(["in"], m_heard);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_part_of_a_page_waits_for_its_pictures_but_not_for_long_and_never_for_music(bool isMusic)
    {
        var part = Page("m_FadeInMotion = PopUp_ScaleIn").Object.Add<WindowPageObjectData>();
        using var host = new AssetHost();
        host.Add(["UI/Game/a.txt"]);
        // The first request gets no answer, so the text is still loading at both checks below.
        host.Fail(Fault.NoAnswer, times: 1);
        WebRequest.HoldsTime = false;
        part.Show(true);
        if (isMusic) GeneralResourceLoader.Instance.LoadAssetAsync<AudioClip>("UI/Game/a.wav", null);
        else GeneralResourceLoader.Instance.LoadAssetAsync<TextAsset>("UI/Game/a.txt", null);
        // The motion itself takes five frames.
        Frames(8);
        // After 8 frames the motion is over. The part goes on playing only for the text, as music
        // doesn't hold it up.
        Assert.Equal(!isMusic, part.IsPlaying);
        Frames(8);
        Assert.False(part.IsPlaying);
    }

    [Fact]
    public void A_part_of_a_page_that_closes_before_it_was_seen_doesnt_flash_up()
    {
        var part = Page("m_FadeInMotion = PopUp_ScaleIn\n      m_FadeOutMotion = PopUp_ScaleOut")
            .Object.Add<WindowPageObjectData>();
        part.Show(true);
        // No frame passes between the two calls. The part has to be off at once, although a motion
        // for fading out is set.
        part.Show(false);
        Assert.False(part.Object.IsActive);
    }

    /// <summary>
    /// None and numbers outside the enum give just the folder. The last row shows that a file's
    /// name can differ from that of its folder.
    /// </summary>
    [Theory]
    [InlineData(eBattleMotionData.None, "Battle/Btl_Motion/")]
    [InlineData((eBattleMotionData)99, "Battle/Btl_Motion/")]
    [InlineData(eBattleMotionData.StartHeaderSlideIn,
        "Battle/Btl_Motion/Btl_Phase_Start_Header_SlideIn/Btl_Phase_Start_Header_SlideIn.prefab")]
    [InlineData(eBattleMotionData.EvaluationStar2, "Battle/Btl_Motion/Btl_Phase_Win_Star/Btl_Phase_Win_Star_2.prefab")]
    public void Each_banner_of_a_battle_has_its_template(eBattleMotionData moment, string path) =>
        Assert.Equal(path, moment.GetPrefabPath());
}
