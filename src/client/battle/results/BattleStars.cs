namespace kvo.client.battle;

/// <summary>The stars that the player has won in the battle whose result is shown.</summary>
static class BattleStars
{
    public static int Count => (SceneChanger.Instance.GetNowScene() as GameScene)?.Battle?.Evaluation ?? 0;
    public static bool IsMax => Count == GameSystem.MaxEvaluation;
}
