namespace kvo.battle;

/// <summary>Stand-ins until the real members are there; those take precedence, and then this file goes.</summary>
static class PendingHits
{
    extension(Character character)
    {
        public CharaStatus Status => throw new NotImplementedException();
        public Barrier Barrier => throw new NotImplementedException();
    }

    extension(InvokingCondition condition)
    {
        public bool Check(BattleObject target) => throw new NotImplementedException();
    }
}
