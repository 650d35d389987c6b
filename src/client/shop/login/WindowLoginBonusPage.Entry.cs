using System.Collections;

namespace kvo.client.shop;

public sealed partial class WindowLoginBonusPage
{
    const string SheetPath = "LoginBonus/Sheet/LoginBonusSheet_{0}.prefab";
    const string SegmentPath = "LoginBonus/Segment/LoginBonusSegment_{0}.prefab";

    /// <summary>How many orders a sheet takes, from its background to its speaker.</summary>
    const int RoomForSheet = 8;

    /// <summary>A sheet that was stamped today.</summary>
    sealed record Stamped(cLoginBonus Table, cLoginBonusCell[] Days, int Progress);

    /// <summary>
    /// Shows every sheet that was stamped today, the most important one first. On the player's first day only that one
    /// is shown, and all rewards wait in the present box. If the player is sent back to the title meanwhile, no more
    /// sheets are shown.
    /// </summary>
    /// <param name="complete">Called when the player has closed the last sheet.</param>
    /// <returns>The load, which ends when the first sheet opens or the story before it begins.</returns>
    public static Routine? ShowLoginBonus(IEnumerable<LoginBonusStatus> statuses, Action? complete) =>
        SceneChanger.Instance.StartInScene(Load([.. statuses.Where(
            static status => status.prev_progress < status.progress).Select(Find).OfType<Stamped>()
            .OrderByDescending(static sheet => sheet.Table.priority)
            .Take(UserData.Instance.IsFirstDay ? 1 : int.MaxValue)], complete));

    static Stamped? Find(LoginBonusStatus status)
    {
        if (LoginBonusDataBase.Instance.GetTableData(status.sheet_id) is { } table)
            return new Stamped(table, LoginBonusDataBase.Instance.GetCellData(table.table_id).dayData, status.progress);

        Log.Error($"ID {status.sheet_id}: Login bonus table is not found.");
        return null;
    }

    /// <summary>Loads all sheets before the first one opens. Otherwise the home would be seen between them.</summary>
    static IEnumerator Load(IReadOnlyList<Stamped> sheets, Action? complete)
    {
        var templates = new Dictionary<string, SceneObject>();
        foreach (string path in sheets.SelectMany(
            static sheet => sheet.Days.Select(PathOf).Append(PathOf(sheet.Table))).Distinct())
            yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template =>
            {
                if (template != null) templates[path] = template;
            });
        foreach (var sheet in sheets)
            yield return cImageUtl.Preload(LoginBonusDataBase.Instance.GetBgPath(sheet.Table.bg_resources));
        SceneChanger.Instance.StartInScene(Show(sheets, templates, complete));
    }

    static IEnumerator Show(IReadOnlyList<Stamped> sheets, Dictionary<string, SceneObject> templates, Action? complete)
    {
        WindowLoginBonusPage? read = null;
        foreach (var sheet in sheets)
        {
            if (sheet.Progress == 1 && StoryDataBase.Instance.GetEventStory(sheet.Table.story_id) is { } story)
                yield return AdvScene.CallAdvScene([story.scenario_name,
                    .. StoryDataBase.Instance.GetNextListInMainAndEvent(story.scenario_name, story.chapter_name)]);
            if (!templates.TryGetValue(PathOf(sheet.Table), out var found))
            {
                Log.Error($"not load sheet data. id:{sheet.Table.layout_id}");
                continue;
            }
            var opened = WindowPageManager.Instance.CopyWindow<WindowLoginBonusPage>(found);
            opened.Setup(sheet, templates);
            // A sheet stays until the next one covers it, because the home would flash up between them.
            if (read is { IsAlive: true } covered)
            {
                opened.SetCanvasOrder(covered.Get<Canvas>()!.Order + RoomForSheet);
                opened.AddFinishOpenFunction(covered.Leave);
            }
            WindowPageManager.Instance.OpenPage(opened, WindowPageController.ParentType.Main);
            while (opened is { IsAlive: true, m_isRead: false }) yield return null;
            read = opened;
        }
        read?.Leave();
        while (read is { IsAlive: true }) yield return null;
        complete?.Invoke();
    }

    static string PathOf(cLoginBonus sheet) => string.Format(SheetPath, sheet.layout_id);
    static string PathOf(cLoginBonusCell day) => string.Format(SegmentPath, day.layout_id);
}
