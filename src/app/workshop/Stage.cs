/*
 * Puts a camera and a copy of a template into the scene, so the given template stays as it was and
 * can be shown again.
 */
using kvo.engine.drawing;
using kvo.engine.numbers;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.app.workshop;

/// <summary>Shows a single template in front of a camera.</summary>
static class Stage
{
    public static SceneObject Show(SceneObject template, SceneObject? under = null)
    {
        new SceneObject("Camera", under).Add<Camera>().Background = Color.Parse("#BFE3F7");
        SceneObject? parent = null;
        // A template without a rectangle gets no canvas, and its copy no parent.
        if (template.Place.HasRect)
        {
            parent = new SceneObject("Canvas", under);
            parent.Add<Canvas>();
            parent.Add<TouchReceiver>();
        }
        var shown = template.Copy(parent);
        shown.IsActive = true;
        return shown;
    }
}
