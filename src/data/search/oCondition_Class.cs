namespace Filter;

public sealed class oCondition_Class : oConditionBase
{
    public int classSystemId;
    public int classIdForUI; // whose picture stands for all of them
}
