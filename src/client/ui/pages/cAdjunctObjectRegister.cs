namespace kvo.client.ui;

/// <summary>
/// Moves the parts of a template that belong to the edges of the screen there, on screens taller than 16:9.
/// </summary>
public sealed class cAdjunctObjectRegister : Component
{
    [Template] SceneObject[] m_adjustTopUiObjects = [];
    [Template] SceneObject[] m_adjustBottomUiObjects = [];

    public void Setup()
    {
        foreach (var target in m_adjustTopUiObjects) CanvasManager.AdjustTopUi(target);
        foreach (var target in m_adjustBottomUiObjects) CanvasManager.AdjustBottomUi(target);
    }
}
