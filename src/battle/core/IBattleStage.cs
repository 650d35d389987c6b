namespace kvo.battle;

/// <summary>
/// Shows a battle. The rules report what happens and never ask what is shown, so a battle without a stage ends like
/// one that somebody has watched. Every method has a default that shows nothing, so a new one breaks no stage.
/// </summary>
[NotState]
public interface IBattleStage
{
    /// <summary>An effect of the effect table, on a fighter or at a place of the field.</summary>
    /// <param name="effectId">The id of its row. The row may have another <c>effectId</c>.</param>
    /// <param name="by">The one who causes it. Some characters have their own drawing of an effect.</param>
    void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by = null) { }

    /// <summary>An effect by its own name, such as "ef_10012".</summary>
    void Effect(string name, Vector2 place) { }

    void Sound(int soundId) { }

    /// <param name="voiceType">A value of the voice types, such as "placed" or "attack".</param>
    void Voice(BattleObject by, int voiceType) { }

    /// <summary>A number over a fighter who was hit or healed.</summary>
    /// <param name="attributes">Whether the attributes of both sides have increased or reduced the number.</param>
    void Number(BattleObject on, int value, eDamageCalcType type, CharacterType.AttributeResult attributes) { }

    /// <summary>The text for a value that buffs have changed.</summary>
    void BuffText(BattleObject on, BuffTextData text) { }

    /// <summary>A message over a fighter, such as the price of a move.</summary>
    void Text(BattleObject on, int messageId, int value) { }

    /// <summary>An effect on a character, at one of its places for effects.</summary>
    /// <param name="effectId">The id of its row.</param>
    /// <param name="follows">Whether the effect moves with the character.</param>
    void CharacterEffect(Character on, int effectId, int offsetType, bool follows) { }

    /// <summary>The effect of somebody appearing on the field.</summary>
    void SummonEffect(Vector2 place) { }

    /// <summary>A treasure on a circle opens.</summary>
    /// <param name="category">The kind of its content; empty if there is none.</param>
    /// <param name="itemName">Names one of the battle's drops.</param>
    /// <param name="rewardNumber">The number of the quest's reward, from 1 on.</param>
    void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) { }

    /// <summary>A warning before enemies appear. It points to the place where they will come from.</summary>
    void Omen(int index, Vector2 place, Vector2 appearPlace) { }

    /// <summary>Moves the view to a fighter.</summary>
    void LookAt(Vector2 place) { }

    /// <summary>Allows or forbids the player to zoom.</summary>
    void AllowZoom(bool isAllowed) { }

    /// <summary>Darkens all buttons except for one, for lessons of the tutorial.</summary>
    /// <param name="coverId">A value of <c>TutorialCover</c>; null for no cover.</param>
    void CoverButtons(int? coverId) { }

    /// <summary>The enemies of a battle without end are stronger from now on.</summary>
    /// <param name="text">The designers' text for that; it may be empty.</param>
    void ChallengeBuffs(string text) { }

    /// <summary>
    /// Shows something while the battle stands still: a story, a help page, a movement of the camera. Nothing moves
    /// until the returned object is over; null means that it is over already.
    /// </summary>
    IShown? Show(Presentation what) => null;

    /// <summary>The battle stands still, or goes on again.</summary>
    void Hold(bool isHeld) { }

    /// <summary>A unit fires its special skill.</summary>
    void SpecialSkill(Player by, SpecialSkill skill) { }

    /// <summary>
    /// Called when a support unit has appeared. The battle is suspended for its picture, and has to be resumed
    /// afterwards.
    /// </summary>
    void CutIn(BattleObject supportUnit) => supportUnit.Battle.Resume();

    void PhaseChanged(eGamePhase phase) { }

    /// <summary>An enemy has reached a lamp, which costs lights.</summary>
    void BrokeThrough(Enemy by) { }
}

/// <summary>Something that is being shown. It tells when it is over.</summary>
[NotState]
public interface IShown
{
    bool IsOver { get; }
}

/// <summary>Something that is shown while the battle stands still. Each kind has its own small record.</summary>
public abstract record Presentation;

/// <summary>The banner that opens a battle; the fight begins when it is over.</summary>
public sealed record StartPresentation : Presentation;

/// <summary>A stage that shows nothing. Everything is over at once.</summary>
public sealed class NullStage : IBattleStage;
