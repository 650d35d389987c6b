using System.Collections;

namespace kvo.client.battle;

/// <summary>Pictures that are shown while the battle stands still. It always goes on when they have gone.</summary>
public sealed partial class GameScene
{
    /// <summary>The last of these pictures. Several can come in one step and are shown one after the other.</summary>
    Routine? m_cutIn;

    /// <summary>The player can switch these pictures off in the options.</summary>
    internal void ShowSpecialSkill(Player by, SpecialSkill skill)
    {
        if (cSaveUtl.Load(cSaveUtl.SaveKind.OptionDispCutin, true))
            ShowCutIn<SpecialSkillEffect>(SpecialSkillEffect.TemplatePath, strip => strip.Setup(by, skill));
    }

    internal void ShowSupportUnit(BattleObject supportUnit)
    {
        var figure = GeneralResourceLoader.Instance.LoadAssetFromCache<SceneObject>(
            BomCharacter.FigurePathOf(supportUnit.Data))?.GetBelow<SkeletonView>(withInactive: true)?.Data;
        string skill = supportUnit.Data.GetSkill()?.GetName() ?? supportUnit.Name;
        ShowCutIn<BomCharacter>(BomCharacter.TemplatePath, support => support.Setup(skill, figure));
    }

    /// <summary>Loads the pictures before the battle begins, also for units that join later.</summary>
    static IEnumerator LoadCutIns(IEnumerable<PlayerData> units)
    {
        yield return GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(SpecialSkillEffect.TemplatePath);
        yield return GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(BomCharacter.TemplatePath);
        foreach (var unit in units)
        {
            if (unit.IsBom)
                yield return GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>(BomCharacter.FigurePathOf(unit));
            if (unit.GetSpecialSkill() != null)
                yield return GeneralResourceLoader.Instance.PreLoadAsset<Sprite>(
                    SpecialSkillEffect.PicturePathOf(unit));
        }
    }

    void ShowCutIn<T>(string path, Action<T> setup) where T : Component =>
        m_cutIn = StartRoutine(ShowAtRest(path, setup, after: m_cutIn));

    IEnumerator ShowAtRest<T>(string path, Action<T> setup, Routine? after) where T : Component
    {
        var goOn = Rest();
        try
        {
            while (after is { IsRunning: true }) yield return null;

            SceneObject? shown = null;
            yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path,
                template => shown = template?.Copy(GetUICanvas(UICanvasType.TopPopup)));
            if (shown == null) yield break;

            setup(shown.Get<T>()!);
            yield return PlayOnce(shown);
        }
        finally { goOn(); }
    }
}
