using System.Collections;

namespace kvo.client.battle;

/// <summary>Shows the field of a quest before its battle.</summary>
public static class FieldPreview
{
    sealed class SilentStage : IBattleStage;

    /// <param name="parent">A hundred pixels of the map become one unit of it; its middle is the part that the battle
    /// shows first.</param>
    public static IEnumerator Show(QuestData quest, StageFiles stage, SceneObject parent)
    {
        var setup = new BattleSetup(GameDataFactory.Instance.Tables, quest.Row, stage, Roster: [], Seed: 0);
        var battle = new GameSystem(setup, new SilentStage());
        battle.MapManager.CreateField();
        var field = new SceneObject("Field", parent);
        field.Place.LocalPosition = new Vector3(-battle.MapManager.Layout.StartViewPoint, 0f);
        yield return new BattleViews(battle, field).LoadPreview();
    }
}
