/*
 * Plays a battle with random commands. ThrowTogether makes the team before the battle begins, then
 * Think is called after each step and sometimes moves, evacuates or summons a unit or fires its
 * skill. Choices come from one seeded Random, so adding or reordering draws changes all later
 * commands of a seed.
 */
namespace kvo.battle.tests;

/// <summary>A player who presses everything that can be pressed, with a random team.</summary>
sealed class RecklessPlayer(GameSystem battle, int seed)
{
    const int StepsBetweenCommands = 12;

    readonly Random m_random = new(seed);

    /// <summary>The units that can be chosen.</summary>
    public IReadOnlyList<CharacterStandbyData> Icons { get; } = SamplePlayer.Icons(battle);

    /// <summary>
    /// Shuffling before taking ten means no entry of the card list is taken twice. The support unit
    /// has an id from 201 to 208.
    /// </summary>
    public static IReadOnlyList<PlayerData> ThrowTogether(int seed, int level)
    {
        const int Units = 10, FirstSupporter = 201, Supporters = 8;
        var random = new Random(seed);
        int[] cards = [.. SampleGame.Tables.UnitCards.Select(static card => card.id)];
        random.Shuffle(cards);
        return
        [
            .. cards.Take(Units).Select(card => RaisedTeam.Raise(card, level)),
            SampleGame.Tables.CreateBomData(FirstSupporter + random.Next(Supporters))!,
        ];
    }

    /// <summary>After each step.</summary>
    public void Think()
    {
        // Acts in about one of twelve steps. A suspended battle uses up no random number.
        if (battle.IsSuspended || m_random.Next(StepsBetweenCommands) != 0) return;

        var point = OneOf(battle.SummonPointManager.Points)!;
        // Null while no unit is on the field, and the commands below then receive null.
        var unit = OneOf(battle.PlayerManager.GetBattleObjects());
        switch (m_random.Next(5))
        {
            case 0: battle.Commands.ActMoveTargetPoint(unit, point); break;
            case 1: battle.Commands.ActExecutePlayerSkill(unit, isCheckAutoSkill: false); break;
            // Evacuates in one of 15 cases; when the guard fails, the default sends a unit
            // instead.
            case 2 when m_random.Next(3) == 0: battle.Commands.ActEvacuate(unit); break;
            default: Send(point); break;
        }
    }

    void Send(SummonPoint point)
    {
        if (OneOf([.. Icons.Where(static unit => unit.IsReady())]) is not { } chosen) return;

        // Only tokens can be placed freely, and half of them are. They then get no point, just the
        // place, with x from -4 to 4 and y from -2 to 2.
        bool isFree = chosen.Data.IsToken && m_random.Next(2) == 0;
        var place = new Vector2(m_random.NextSingle() * 8 - 4, m_random.NextSingle() * 4 - 2);
        // Tokens skip the check of the point, but other units need its consent.
        if (isFree || chosen.Data.IsToken || point.CanSummon(chosen.Data))
            battle.Commands.CallSummonAction(chosen.Index, isFree ? null : point, place, isAddBattleMember: false);
    }

    T? OneOf<T>(IReadOnlyList<T> list) where T : class => list.Count == 0 ? null : list[m_random.Next(list.Count)];
}
