namespace kvo.database;

/// <summary>One enemy of a wave.</summary>
public sealed class oMapDeployData1
{
    int m_deployId;
    int m_timing; // frames
    int m_routeId;
    int[] m_params = []; // when a talk begins (CharacterType.ParamActionTiming), and which
    int m_appId; // 0: nobody
    bool m_randomFlag;
    bool m_noNeedToDestroyFlag;
    string m_dropItem = "";
    int m_entryId;
    int m_omenType; // an attribute; 0: comes without a sign
    bool m_bossFlag;
    bool m_appAnimFlag;
    bool m_appInvincibleFlag;

    public int DeployId => m_deployId;
    public int Timing => m_timing;
    public int RouteId => m_routeId;
    public int[] Params => m_params;
    public int AppId => m_appId;
    public bool RandomFlag => m_randomFlag;
    public bool NoNeedToDestroyFlag => m_noNeedToDestroyFlag;
    public string DropItem => m_dropItem;
    public int EntryId => m_entryId;
    public int OmenType => m_omenType;
    public bool BossFlag => m_bossFlag;
    public bool AppAnimFlag => m_appAnimFlag;
    public bool AppInvincibleFlag => m_appInvincibleFlag;
}
