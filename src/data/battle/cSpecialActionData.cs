namespace kvo.database;

/// <summary>
/// A special action that is announced before it hits. Times are in frames, places in pixels of the map.
/// </summary>
public sealed class cSpecialActionData : DataRow
{
    public const int AbilityCount = 5;
    public const int ShotPosFlagCount = 4;

    public int type; // eSpecialActionType
    public string waitMotion = "";
    public string mainMotion = "";
    public int waitTime;
    public int posX;
    public int posY;
    public int rotation; // degrees; mirrored when it looks the other way
    public bool omenFlag;
    public int missile;
    public int attackRate; // percent of its attack
    public int attackFixed;
    public int targetNum;
    public int sortConfig; // 0: its own
    public int hitType; // eDamageCalcType
    public int[] ability = new int[AbilityCount];
    public List<int> shotPosFlag = [];
}
