namespace kvo.battle;

/// <summary>
/// Whoever shows a battle. The rules tell it what happens and never ask what it shows, so a battle without a stage ends
/// like one that somebody watched. Every call has a default that shows nothing: a new one breaks no stage.
/// </summary>
[NotState]
public interface IBattleStage
{
    /// <summary>An effect of the effect table, on somebody or at a place of the field.</summary>
    /// <param name="by">Who causes it: some characters have effects that are drawn for them alone.</param>
    void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by = null) { }

    /// <summary>An effect by its own name, such as "ef_10012".</summary>
    void Effect(string name, Vector2 place) { }

    void Sound(int soundId) { }

    /// <param name="voiceType">A value of the voice types, such as "placed" or "attack".</param>
    void Voice(BattleObject by, int voiceType) { }

    /// <summary>A number that rises from somebody who was hit or healed.</summary>
    /// <param name="attributes">What the attributes of both sides made of it.</param>
    void Number(BattleObject on, int value, eDamageCalcType type, CharacterType.AttributeResult attributes) { }

    /// <summary>The words for a value that buffs have changed.</summary>
    void BuffText(BattleObject on, BuffTextData text) { }

    /// <summary>A message that rises from somebody, such as the price of a move.</summary>
    void Text(BattleObject on, int messageId, int value) { }

    /// <summary>An effect on a character, at one of the places that his figure has for them.</summary>
    /// <param name="follows">It moves with him.</param>
    void CharacterEffect(Character on, int effectId, int offsetType, bool follows) { }

    /// <summary>Somebody appears.</summary>
    void SummonEffect(Vector2 place) { }

    /// <summary>The treasure of a circle opens.</summary>
    /// <param name="category">What kind of thing lies in it; empty for nothing.</param>
    /// <param name="itemName">Which of the battle's drops it is.</param>
    /// <param name="rewardNumber">Which of the quest's rewards names it, from 1 on.</param>
    void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) { }

    /// <summary>A sign of those who are about to come; it points to where they will come from.</summary>
    void Omen(int index, Vector2 place, Vector2 appearPlace) { }

    /// <summary>The view follows somebody.</summary>
    void LookAt(Vector2 place) { }

    /// <summary>The player may change how much of the map he sees, or may not.</summary>
    void AllowZoom(bool isAllowed) { }

    /// <summary>The tutorial leaves the player one button, or none.</summary>
    /// <param name="coverId">A value of the tutorial's covers; null for no cover.</param>
    void CoverButtons(int? coverId) { }

    void WeatherChanged() { }

    /// <summary>From now on the enemies of an endless quest are stronger.</summary>
    /// <param name="text">What its designers say to that; it may be empty.</param>
    void ChallengeBuffs(string text) { }

    /// <summary>
    /// Shows something for which the battle stands still: a story, a help page, a move of the camera. Nothing moves
    /// until the answer is over; null says that it is over already.
    /// </summary>
    IShown? Show(Presentation what) => null;

    /// <summary>The battle stands still, or goes on again.</summary>
    void Hold(bool isHeld) { }

    /// <summary>A unit fires its special skill.</summary>
    void SpecialSkill(Player by, SpecialSkill skill) { }

    /// <summary>
    /// A support unit has come, and the battle is suspended for it: whoever shows its picture resumes the battle.
    /// </summary>
    void CutIn(BattleObject supportUnit) => supportUnit.Battle.Resume();

    void PhaseChanged(eGamePhase phase) { }

    /// <summary>The core's life went up or down.</summary>
    void CoreLifeChanged() { }
}

/// <summary>Something that is being shown, for as long as it takes.</summary>
[NotState]
public interface IShown
{
    bool IsOver { get; }
}

/// <summary>
/// What a stage is asked to show while the battle stands still. Each kind is a small record of its own.
/// </summary>
public abstract record Presentation;

/// <summary>The banner that opens a battle; the fight begins when it is over.</summary>
public sealed record StartPresentation : Presentation;

/// <summary>Shows nothing, and everything is over at once.</summary>
public sealed class NullStage : IBattleStage;
