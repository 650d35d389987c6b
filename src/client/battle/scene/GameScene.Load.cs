using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Loads everything that a battle needs before its first step, so that no battle depends on how fast something loads.
/// </summary>
public sealed partial class GameScene
{
    BattleViews? m_views;

    IEnumerator Load()
    {
        StageFiles? stage = null;
        yield return StageLoader.Load(Quest.MapId, loaded => stage = loaded);
        if (stage == null) yield break;

        var tables = GameDataFactory.Instance.Tables;
        var setup = new BattleSetup(tables, Quest.Row, stage, m_record.Team.CreateRoster(), m_record.Seed, m_record.Log)
        {
            Blessings = m_record.Blessings,
            IsCleared = Quest.IsClear,
            IsTutorial = m_record.IsTutorial,
            PlaysScenario = m_record.PlaysScenario,
            TrainingMenuIds = m_record.TrainingMenus,
            Costumes = m_record.Costumes,
        };
        var cast = new BattleCast(setup);
        yield return LoadFigures(cast, setup.Figures);

        var battle = new GameSystem(setup, new BattleStage(this));
        m_views = new BattleViews(battle, m_field);
        yield return m_hud.Setup(this, battle);
        if (!CanBegin(battle)) yield break;

        yield return m_views.Load(cast);
        yield return LoadCutIns(cast.Characters.OfType<PlayerData>());
        yield return LoadBanners();
        // The question before leaving has to open at once. Otherwise a double click on the window's cross would open
        // two, and after the first answer the battle would go on behind the other one.
        yield return GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(LeavePath);
        // The page after a defeat takes its advice from the help.
        yield return WindowPageHelp.LoadHelp(static _ => { });
        yield return Tutorial.Load(battle, GetUICanvas(UICanvasType.TopPopup));
        SetupInput();
        SetupCamera(battle);
        Battle = battle;
        PutDropsBack();
        ChangeGameSpeed(1);
        // The player may have turned to another window while everything was loading.
        ActOnApplicationFocus(GameHost.Running.HasFocus);
        BeginOpening();
    }

    /// <summary>False for a stage that names a character who doesn't exist.</summary>
    static bool CanBegin(GameSystem battle)
    {
        try
        {
            battle.Begin();
            return true;
        }
        catch (StageException fault)
        {
            Log.Error(fault.Message);
            return false;
        }
    }

    static IEnumerator LoadFigures(BattleCast cast, FigureSet figures)
    {
        var loads = cast.Characters.Select(character => GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            cCharacterResourcePath.GetSDPrefabPath(character.ResourceId, (int)character.SdCharaDrawIllust),
            template =>
            {
                if (template?.GetBelow<SkeletonView>(withInactive: true)?.Data is { } figure)
                    figures.Add(character.ResourceId, character.SdCharaDrawIllust, figure);
            })).OfType<Routine>().ToList();
        foreach (var load in loads) yield return load;
    }

    /// <summary>After a failed load the way leads back, as there is nothing to show.</summary>
    public override void CompleteSceneChange()
    {
        GameHost.Running.IsInMotion = Battle != null;
        if (Battle == null) StartRoutine(GoHomeAfterFailure());
    }

    /// <summary>
    /// The quest has been paid for by then. The server gives the price back, as at a login after a lost battle.
    /// </summary>
    IEnumerator GoHomeAfterFailure()
    {
        while (SceneChanger.Instance.IsChanging) yield return null;
        cToastTypeExpand.SayNotLoaded();
        if (m_boot.txid == "") Leave();
        else ServerAccessManager.Instance.InitializePlayer(_ => Leave(), onError: null);

        static void Leave() => SceneChanger.Instance.MoveScene(SceneType.Home);
    }
}
