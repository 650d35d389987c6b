namespace kvo.client.ui;

public enum eNpcIconFaceType { None = 0, ThumbnailOnly = 1, Hide = 2, StoryRewardCounter = 3 }

/// <summary>The face of a character that isn't the player's, with attribute and class if there are any.</summary>
public sealed class cIconFaceNpc : cIconPartsBase<eNpcIconFaceType>
{
    [Template] List<IconObject> m_footer = [];
    [Template] ImageView m_attrImage = null!;
    [Template] ImageView m_jobImage = null!;
    string m_attrPath = "";
    string m_jobPath = "";

    public void SetAttr(string path, bool isShow) => ShowBadge(m_attrImage, ref m_attrPath, path, isShow);
    public void SetJob(string path, bool isShow) => ShowBadge(m_jobImage, ref m_jobPath, path, isShow);

    protected override List<IconObject> GetObject() => m_footer;
}
