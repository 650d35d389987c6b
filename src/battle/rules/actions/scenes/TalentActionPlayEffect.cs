/*
 * Gives its subclasses one way to show an effect at a field position: they work out the place, and
 * Play finds the row.
 */
namespace kvo.battle;

/// <summary>Shows an effect at a place of the field.</summary>
public abstract class TalentActionPlayEffect : TalentAction
{
    protected sealed override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Dead or Trigger.Lost ? Activate.Instant : base.GetActivateTiming(trigger);

    protected static void Play(GameSystem battle, Vector2 targetPosition, int effectId)
    {
        // The stage receives the row's own id; an unknown effect is logged and the battle goes on.
        if (battle.Setup.Tables.EffectInfoTable.GetDataFromEffectId(effectId) is { } row)
            battle.Stage.Effect(row.id, null, targetPosition);
        else Log.Error($"TalentActionPlayEffect Effect Data not found. id:{effectId}");
    }
}
