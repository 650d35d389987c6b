namespace kvo.client.ui;

/// <summary>
/// A page that is made from a template. It gets a parent object of its own, which is removed when the page has closed.
/// </summary>
public abstract class WindowCreatePage : WindowPage
{
    const int OperationCountLongStartCount = 15;
    const int OperationCountLongActionInterval = 2;

    SceneObject? m_pageObject;

    /// <summary>
    /// Set it for pages that open by themselves. A touch beside such a page doesn't close it, as it was probably meant
    /// for something else.
    /// </summary>
    public bool ComesUnasked { get; set; }

    /// <summary>The parent object of the page. It is created on first use, and hidden until the page opens.</summary>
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

    /// <summary>Opens the page as a dialog, with a dimmed panel between it and the front page.</summary>
    /// <param name="layer">Null for the layer in which it is in front of the open pages.</param>
    public void OpenAsDialog(WindowPageController.ParentType? layer = null) => WindowPageManager.Instance.OpenPage(
        this, ComesUnasked ? WindowPageManager.Adjunct.PanelBackNoTouch : WindowPageManager.Adjunct.PanelBack,
        layer ?? WindowPageManager.Instance.DialogLayer);

    /// <summary>Opens the page as a dialog in front of those of the main layer.</summary>
    public void OpenAsTopDialog() => OpenAsDialog(WindowPageController.ParentType.TopPopup);

    /// <summary>
    /// Opens a dialog for whose answer something waits under its cover. Only its own buttons close it.
    /// </summary>
    public void OpenAboveCovers()
    {
        SetCanvasOrder(CanvasOrder.AboveCovers);
        SetBackAction(static () => true);
        OpenAsDialog();
    }

    /// <summary>Handles a press. Buttons of a template call it with their own name.</summary>
    public void OnButton(string buttonName) => Action(InputManager.Func.Click, buttonName);

    /// <summary>Changes the order of a page that has its own canvas.</summary>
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
        // Before it opens, a page isn't in its parent object yet.
        Object.Destroy();
    }

    /// <summary>
    /// Binds the buttons "Plus", "Minus", "Min" and "Max" to a count. <paramref name="function"/> gets the wanted
    /// count and returns the allowed one.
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
