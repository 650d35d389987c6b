using System.Collections;
using kvo.engine.routines;
using kvo.engine.scene;
using kvo.server.platform;
using Vantor.Sdk;

namespace kvo.app.gallery;

/// <summary>Shows the platform's side menu as a member sees it. There is no platform behind it.</summary>
sealed class DrawerShow : Component
{
    [Template] NavigationDrawer m_drawer = null!;

    /// <summary>The platform starts with the next component of this object, which finds its settings here.</summary>
    protected override void OnCreate()
    {
        var platform = new Platform("kvo", TimeProvider.System);
        DesktopPlatform.Provide(platform.SettingsFor(platform.Members[0], new Uri("http://127.0.0.1/")));
    }

    protected override void OnFirstFrame() => StartRoutine(Open());

    IEnumerator Open()
    {
        yield return Wait.RealSeconds(0.2f);
        m_drawer.SlideIn();
    }
}
