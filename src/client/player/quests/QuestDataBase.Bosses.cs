namespace kvo.client.player;

/// <summary>The quests against bosses. The last two digits of their numbers are the level.</summary>
public sealed partial class QuestDataBase
{
    static int BossLevelMax => ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Quest_BossLevelMax);

    public static int GetBossLevelCalc(int id) => id % 100 + 1;
    public static bool IsValueBossLevelMax(int value) => value >= BossLevelMax;
    public static bool IsQuestIdBossLevelMax(int id) => IsValueBossLevelMax(GetBossLevelCalc(id));

    public static string GetBossLevelText(int id) => IsQuestIdBossLevelMax(id)
        ? cMessageExpand.GetText(eMessage.BOSS_LEVEL_MAX_TEXT)
        : GetBossLevelCalc(id).ToString();
}
