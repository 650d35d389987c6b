/*
 * Draws a story character from a cIconKeysDataNpc record: DoSetup ignores other records and fills
 * in pictures, job and attribute, while the reward count appears only when ShowFooterStatus is
 * called.
 */
namespace kvo.client.player;

/// <summary>The icon of a character from the stories.</summary>
public sealed class NpcIcon : SummonIcon
{
    [Template] cIconFaceNpc m_face = null!;

    public int Id => ((cIconKeysDataNpc)Data!).NpcId;

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    public void ShowFooterStatus(IEnumerable<eNpcIconFaceType> types)
    {
        // Of the types asked for, only the story reward counter is drawn; without it the footer
        // stays as it was.
        if (!types.Contains(eNpcIconFaceType.StoryRewardCounter)) return;

        int count = StoryDataBase.Instance.GetUnlockedRewardOtherStories(Id).Count();
        m_face.ShowStatus(eNpcIconFaceType.StoryRewardCounter, count > 0, count.ToString(), "");
    }

    protected override void DoSetup(cIconKeysData iconData)
    {
        if (iconData is not cIconKeysDataNpc npc) return;

        SetupBase(npc);
        m_face.SetJob(npc.GetJobIconPath, isShow: true);
        m_face.SetAttr(npc.GetAttributePath, isShow: true);
    }
}
