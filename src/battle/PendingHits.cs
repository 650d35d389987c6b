namespace kvo.battle;

// More stand-ins: whoever brings the real one deletes its line.

public sealed partial class InvokingCondition;

public static partial class CharacterStatus
{
    public enum Type { None }
}
