namespace kvo.client.ui;

/// <summary>The banners when a battle begins, is won or is lost.</summary>
public enum eBattleMotionData
{
    None = 0,
    Start = 1,
    StartFooterSlideIn = 2,
    StartHeaderSlideIn = 3,
    Win = 4,
    WinFooterFadeOut = 5,
    WinHeaderFadeOut = 6,

    // A victory with one to three stars.
    EvaluationStar1 = 7,
    EvaluationStar2 = 8,
    EvaluationStar3 = 9,
    Lose = 10,
    LoseFooterFadeOut = 11,
    LoseHeaderFadeOut = 12,

    /// <summary>In place of <see cref="Lose"/> when the lamp still burns.</summary>
    TimeUp = 13,
}

public static class cBattleMotionDataExpand
{
    const string Folder = "Battle/Btl_Motion/";

    public static string GetPrefabPath(this eBattleMotionData motion) => Folder + motion switch
    {
        eBattleMotionData.Start => Own("Btl_Phase_Start"),
        eBattleMotionData.StartFooterSlideIn => Own("Btl_Phase_Start_Footer_SlideIn"),
        eBattleMotionData.StartHeaderSlideIn => Own("Btl_Phase_Start_Header_SlideIn"),
        eBattleMotionData.Win => Own("Btl_Phase_Win"),
        eBattleMotionData.WinFooterFadeOut => Own("Btl_Phase_Win_Footer_FadeOut"),
        eBattleMotionData.WinHeaderFadeOut => Own("Btl_Phase_Win_Header_FadeOut"),
        eBattleMotionData.EvaluationStar1 => "Btl_Phase_Win_Star/Btl_Phase_Win_Star_1.prefab",
        eBattleMotionData.EvaluationStar2 => "Btl_Phase_Win_Star/Btl_Phase_Win_Star_2.prefab",
        eBattleMotionData.EvaluationStar3 => "Btl_Phase_Win_Star/Btl_Phase_Win_Star_3.prefab",
        eBattleMotionData.Lose => Own("Btl_Phase_Lose"),
        eBattleMotionData.LoseFooterFadeOut => Own("Btl_Phase_Lose_Footer_FadeOut"),
        eBattleMotionData.LoseHeaderFadeOut => Own("Btl_Phase_Lose_Header_FadeOut"),
        eBattleMotionData.TimeUp => Own("Btl_Phase_TimeUp"),
        _ => "",
    };

    /// <summary>The path of a motion whose folder has the same name.</summary>
    static string Own(string name) => $"{name}/{name}.prefab";
}
