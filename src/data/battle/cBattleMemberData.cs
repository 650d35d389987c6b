namespace kvo.database;

/// <summary>A character that joins the player's team for one quest.</summary>
public sealed class cBattleMemberData
{
    public int cardId;
    public int level;
    public int exSkillLevel;
    public int subSkillId;
    public bool IsToken; // then cardId is a token's id
}
