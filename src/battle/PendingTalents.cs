/*
 * Lets calls on abilities and talents compile through extension members that throw
 * NotImplementedException when they are reached. C# prefers an applicable instance member, so one
 * declared in the class itself is called instead, without a change at the callers.
 */
namespace kvo.battle;

/// <summary>What talents and abilities are about to answer. Their own methods take the place of these by themselves; then this file goes.</summary>
static class PendingTalents
{
    public static void Stop(this Ability ability) => throw new NotImplementedException();
    public static void SetOwnerData(this Ability ability, BattleObject owner) => throw new NotImplementedException();
    public static void UnloadExeTalent(this Ability ability, TalentExecutor executor) => throw new NotImplementedException();
    public static void RegistExeTalentData(this Ability ability, TalentExecutor executor, Trigger trigger, in TalentCall call) =>
        throw new NotImplementedException();

    /// <summary>
    /// An instance method replaces this only for calls whose arguments it accepts, including those
    /// that leave out both flags. Other calls still compile, bind here and throw at run time.
    /// </summary>
    public static void RegistExeTalentData(
        this Talent talent, TalentExecutor executor, Trigger trigger, in TalentCall call, bool isGiveAction = false, bool isGiveEnable = false) =>
        throw new NotImplementedException();

    public static void UnloadExeTalent(this Talent talent, TalentExecutor executor) => throw new NotImplementedException();
    public static void Deactivate(this Talent talent) => throw new NotImplementedException();
    public static void SetOwnerData(this Talent talent, BattleObject owner) => throw new NotImplementedException();
    public static Talent Clone(this Talent talent) => throw new NotImplementedException();

    extension(Talent talent)
    {
        public bool IsGiven => throw new NotImplementedException();
    }
}
