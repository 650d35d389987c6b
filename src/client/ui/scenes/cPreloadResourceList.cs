namespace kvo.client.ui;

/// <summary>Lists what nearly every screen needs. It is loaded with the first scene.</summary>
public static class cPreloadResourceList
{
    static readonly string[] Templates =
    [
        "UI/Icon/Icon_SlotObject.prefab", "UI/Icon/BomListIcon.prefab", "UI/Icon/EnemyListIcon.prefab",
        // Without these, the player could touch something else before they have loaded.
        "UI/Common/TutorialAttractCover.prefab", SceneChanger.LoadingCanvasPath,
    ];

    public static void PreloadResources()
    {
        var loader = GeneralResourceLoader.Instance;
        // This list is loaded first, because unloading assets needs it.
        loader.AddPreload<DontClearABList>("Font/FontDefine/DontClearFonts.asset");
        loader.AddPreload<cIcon>("UI/Icon/Icon_Base.prefab");
        foreach (var type in Enum.GetValues<eIconType>()) loader.AddPreload<SummonIcon>(type.GetPrefabName());
        foreach (var parts in Enum.GetValues<eIconParts>())
            loader.AddPreload<SceneObject>(cIconParts.GetPrefabName(parts));
        foreach (var template in Templates) loader.AddPreload<SceneObject>(template);
        for (var motion = FadeInOutMotion.PopUp_ScaleIn; motion < FadeInOutMotion.Max; motion++)
            loader.AddPreload<SceneObject>(MotionObjectExpand.GetPrefabPath(motion));
        foreach (var sound in (ExtraDefine.Se[])[ExtraDefine.Se.SeButton, ExtraDefine.Se.SeCancel])
            loader.AddPreload<AudioClip>(eSoundPlayerType.Se.GetSoundPath((int)sound));
    }
}
