namespace kvo.client.resources;

/// <summary>What nearly every screen needs: in stock from the first scene on.</summary>
public static class cPreloadResourceList
{
    public static void PreloadResources()
    {
        var loader = GeneralResourceLoader.Instance;
        // First, because later unloads read it.
        loader.AddPreload<DontClearABList>("Font/FontDefine/DontClearFonts.asset");
        for (var motion = FadeInOutMotion.PopUp_ScaleIn; motion < FadeInOutMotion.Max; motion++)
            loader.AddPreload<SceneObject>(MotionObjectExpand.GetPrefabPath(motion));
    }
}
