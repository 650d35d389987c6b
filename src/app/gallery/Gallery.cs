using kvo.engine.scene;

namespace kvo.app.gallery;

/// <summary>Turns the pages of the gallery.</summary>
sealed class Gallery : Component
{
    [Template] List<SceneObject> m_pages = [];

    void ShowPage(int shown)
    {
        for (int i = 0; i < m_pages.Count; i++) m_pages[i].IsActive = i == shown;
    }
}
