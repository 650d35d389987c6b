namespace kvo.battle;

/// <summary>A motion that goes on while the clock of the battle stands still.</summary>
static class HeldMotion
{
    /// <summary>Until it has played once. A figure without that motion is done at once.</summary>
    public static IEnumerable<IShown?> Play(Character character, CharacterState.Type stateType)
    {
        bool isOver = false;
        character.SetInvalidPauseAnimFlag(true, true);
        character.ChangeAnimation(CharacterState.GetData(stateType).animName, InGameObjectData.LoopType.None, () => isOver = true);
        while (!isOver) yield return null;
        character.SetInvalidPauseAnimFlag(false, true);
    }
}
