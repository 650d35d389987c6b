using System.Collections;

namespace kvo.client.shell;

/// <summary>What happens between the first scene and the title.</summary>
public sealed partial class CanvasManager
{
    [Template] SceneType mStartCanvasType = SceneType.Title;

    // Creation hooks run in tree order, and this object stands last in the first scene: all other managers exist.
    protected override void ActAwake() => StartRoutine(AwakeAction());

    IEnumerator AwakeAction()
    {
        // There is no scene yet, but a failed request needs its dialog.
        var canvas = SetupCanvas(Object, "UICanvas", 0);
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.Main, canvas.Object.Find(CanvasContentName)!);

        var server = ServerAccessManager.Instance;
        server.Setup();
        yield return server.AppEndpointConfig(reply => server.URL = reply.gapi_ep);
        yield return server.GetAssetBundleVersion(reply => cConstData.AbVer = reply.ab_version, ignoreError: true);
        yield return ScreenOutCoverManager.Instance.Setup();
        SceneChanger.Instance.MoveScene(mStartCanvasType);
    }
}
