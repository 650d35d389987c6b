namespace kvo.client.battle;

/// <summary>Reddens the edges of the screen when a light is lost.</summary>
sealed class CoreDamageView(BattleViews views)
{
    public const string Path = "Battle/Btl_CoreLife_SceneDamage/Btl_CoreLife_SceneDamage.prefab";

    MultiDrawObject? m_drawing;
    int m_life;

    public void Update()
    {
        int before = m_life;
        m_life = views.Battle.CoreLife;
        if (m_life < before) Play();
        else if (m_drawing is { IsShown: true, IsOver: true }) m_drawing.Show(false);
    }

    void Play()
    {
        views.Jolts.Jolt();
        if (m_drawing == null)
        {
            m_drawing = views.Store.Copy(Path, SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main));
            // Below all plates and buttons, so that they keep their colours.
            m_drawing?.Object.SiblingIndex = 0;
        }
        m_drawing?.Play();
    }
}
