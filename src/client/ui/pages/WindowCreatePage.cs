namespace kvo.client.ui;

/// <summary>
/// A page made from a template. It lives under a holder of its own, which goes with it when it has closed.
/// </summary>
public abstract class WindowCreatePage : WindowPage
{
    const int OperationCountLongStartCount = 15;
    const int OperationCountLongActionInterval = 2;

    SceneObject? m_pageObject;

    /// <summary>
    /// For pages that come by themselves: a touch beside them was meant for something else, so it closes nothing.
    /// </summary>
    public bool ComesUnasked { get; set; }

    /// <summary>The holder, made on first use and switched off until the page opens.</summary>
    public SceneObject GetPageObject()
    {
        if (m_pageObject != null) return m_pageObject;

        m_pageObject = new SceneObject("Page", WindowPageManager.Instance.GetWindowParent());
        m_pageObject.IsActive = false;
        m_pageObject.Place.Stretch();
        return m_pageObject;
    }

    public override void SetPageParent(SceneObject? parent)
    {
        if (parent != null) GetPageObject().SetParent(parent);
    }

    public override SceneObject GetPageTransform() => GetPageObject();

    /// <summary>Opens the page as a dialog: over a dimmed panel, before the page in front.</summary>
    public void OpenAsDialog() => WindowPageManager.Instance.OpenPage(
        this, ComesUnasked ? WindowPageManager.Adjunct.PanelBackNoTouch : WindowPageManager.Adjunct.PanelBack,
        WindowPageManager.Instance.DialogLayer);

    /// <summary>Opens it like a dialog, but before those of the main layer.</summary>
    public void OpenAsTopDialog() => WindowPageManager.Instance.OpenPage(
        this, WindowPageManager.Adjunct.PanelBack, WindowPageController.ParentType.TopPopup);

    /// <summary>Deals with a press. Buttons of a template call it with their own name.</summary>
    public void OnButton(string buttonName) => Action(InputManager.Func.Click, buttonName);

    /// <summary>Lifts a page with a canvas of its own above others.</summary>
    public void SetCanvasOrder(int order)
    {
        if (Get<Canvas>() is not { } canvas) return;

        canvas.HasOwnOrder = true;
        canvas.Order = order;
    }

    protected override void ActStartOpenFunction()
    {
        var holder = GetPageObject();
        MyWindowPage?.SetParent(holder);
        holder.IsActive = true;
    }

    protected override void ActFinishCloseFunction()
    {
        m_pageObject?.Destroy();
        // Before it opens, a page isn't in its holder yet.
        Object.Destroy();
    }

    /// <summary>
    /// Binds the buttons "Plus", "Minus", "Min" and "Max" around a count. <paramref name="function"/> gets the count
    /// asked for and gives the one that holds.
    /// </summary>
    public void SettingOperationCountFunction(int count, int minCount, int maxCount, Func<int, int> function)
    {
        int pressed = 0;
        BindStep("Plus", 1);
        BindStep("Minus", -1);
        AddActionByMatchCase("Min", () => count = function(minCount));
        AddActionByMatchCase("Max", () => count = function(maxCount));

        void BindStep(string button, int step)
        {
            AddActionByMatchCase(button, () => count = function(count + step));
            AddActionByMatchCase(InputManager.Func.Down, button, () => pressed = 0);
            AddActionByMatchCase(InputManager.Func.Pushing, button, () =>
            {
                pressed++;
                if (pressed > OperationCountLongStartCount && pressed % OperationCountLongActionInterval == 0)
                    count = function(count + step);
            });
        }
    }
}
