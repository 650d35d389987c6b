namespace kvo.battle;

/// <summary>Plays a motion while the clock of the battle stands still.</summary>
static class HeldMotion
{
    /// <summary>Plays a motion once. If the figure doesn't have it, this ends at once.</summary>
    public static IEnumerable<IShown?> Play(Character character, CharacterState.Type stateType)
    {
        // The clock of the motion may stand still, for example for a petrified character. The battle must not wait for
        // its end then.
        var clock = character.InGameObjectData.GetInGameObjectEvent();
        var (wasPaused, timeScale) = (clock.IsPaused, clock.TimeScale);
        (clock.IsPaused, clock.TimeScale) = (false, 1);
        character.SetInvalidPauseAnimFlag(true);

        bool isOver = false;
        character.ChangeAnimation(
            CharacterState.GetData(stateType).animName, InGameObjectData.LoopType.None, () => isOver = true);
        while (!isOver) yield return null;

        character.SetInvalidPauseAnimFlag(false);
        (clock.IsPaused, clock.TimeScale) = (wasPaused, timeScale);
    }
}
