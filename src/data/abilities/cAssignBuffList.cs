namespace kvo.database;

/// <summary>Buffs for certain numbers of waves or defeated bosses.</summary>
public sealed class cAssignBuffList
{
    public bool isMul; // all multiples of the numbers count
    public List<cBuffData> buffList = [];
    public List<int> assignList = [];
    public string text = "";
}
