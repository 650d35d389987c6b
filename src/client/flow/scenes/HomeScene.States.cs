using System.Collections;

namespace kvo.client.flow;

/// <summary>Creates one controller for each tab, each on its own canvas, before the first one is shown.</summary>
public sealed partial class HomeScene
{
    const int WindowStateControllerCanvasOrderIncrement = 10;

    /// <summary>The background belongs behind everything that the states show.</summary>
    void TakeMenuBackground()
    {
        if (GetUICanvas(UICanvasType.Main).Find("MenuBack") is not { } background) return;

        GetStateManager.SetBgParent(background);
        background.SetParent(GetUICanvas(UICanvasType.Bottom));
    }

    IEnumerator InitWindowController()
    {
        int order = 0;
        m_stateOrderInLayer.Clear();
        var waking = new List<Routine?>();
        yield return NeededContent.LoadFolder("UI/Home");
        foreach (var state in Enum.GetValues<eHomeStateData>()
            .Where(static state => state != eHomeStateData.None).Order())
        {
            order += WindowStateControllerCanvasOrderIncrement;
            SceneObject? template = null;
            yield return GeneralResourceLoader.Instance.LoadIfItExists<SceneObject>(
                cHomeStateDataExpand.GetWindowStatePrefabPath(state), loaded => template = loaded);
            // A state without a template isn't built yet. Whoever wants to go there is told so.
            if (template != null) waking.Add(AddState(state, template, order));
        }
        // A new canvas hides its object when it is ready, so the first state has to wait for that.
        foreach (var routine in waking) yield return routine;
    }

    Routine? AddState(eHomeStateData state, SceneObject template, int order)
    {
        var made = template.Copy(m_windowStateParent);
        var canvas = made.GetOrAdd<Canvas>();
        made.GetOrAdd<TouchReceiver>();
        m_stateOrderInLayer.Add(canvas);
        var controller = made.Get<WindowStateController>();
        if (controller != null) (controller.Header, controller.Footer) = (m_header, m_footer);
        GetStateManager.RegisterState(state, controller);
        return StartRoutine(InitCanvas(canvas, order));
    }

    static IEnumerator InitCanvas(Canvas canvas, int order)
    {
        canvas.Object.IsActive = true;
        do yield return Wait.FrameEnd;
        while (!canvas.IsEffective);
        SetOwnOrder(canvas, order);
        canvas.Object.IsActive = false;
    }

    static void SetOwnOrder(Canvas canvas, int order)
    {
        canvas.HasOwnOrder = true;
        canvas.Order = order;
    }
}
