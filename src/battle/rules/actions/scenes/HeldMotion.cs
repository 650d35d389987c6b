namespace kvo.battle;

/// <summary>A motion that goes on while the clock of the battle stands still.</summary>
static class HeldMotion
{
    /// <summary>Until it has played once. A figure without that motion is done at once.</summary>
    public static IEnumerable<IShown?> Play(Character character, CharacterState.Type stateType)
    {
        // Whatever petrifies or slows him: the battle would wait for him for ever.
        var clock = character.InGameObjectData.GetInGameObjectEvent();
        var (wasPaused, timeScale) = (clock.IsPaused, clock.TimeScale);
        (clock.IsPaused, clock.TimeScale) = (false, 1);
        character.SetInvalidPauseAnimFlag(true, influenceAnim: false);

        bool isOver = false;
        character.ChangeAnimation(
            CharacterState.GetData(stateType).animName, InGameObjectData.LoopType.None, () => isOver = true);
        while (!isOver) yield return null;

        character.SetInvalidPauseAnimFlag(false, influenceAnim: false);
        (clock.IsPaused, clock.TimeScale) = (wasPaused, timeScale);
    }
}
