namespace kvo.client.battle;

/// <summary>The edges of the screen blush when a light is lost.</summary>
sealed class CoreDamageView(BattleViews views)
{
    public const string Path = "Battle/Btl_CoreLife_SceneDamage/Btl_CoreLife_SceneDamage.prefab";

    MultiDrawObject? m_piece;
    int m_life;

    public void Update()
    {
        int before = m_life;
        m_life = views.Battle.CoreLife;
        if (m_life < before) Play();
        else if (m_piece is { IsShown: true, IsOver: true }) m_piece.Show(false);
    }

    void Play()
    {
        views.Jolts.Jolt();
        if (m_piece == null && views.Store.Find(Path) is { } template)
        {
            m_piece = new MultiDrawObject(template, SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main));
            // Below all plates and buttons, so that they stay as they are.
            m_piece.Object.SiblingIndex = 0;
        }

        m_piece?.Play();
    }
}
