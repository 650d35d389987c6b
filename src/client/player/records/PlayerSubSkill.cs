namespace ServerData;

/// <summary>An ability that units can carry.</summary>
public sealed class PlayerSubSkill
{
    public string resourceId;

    /// <summary>The number of the ability; 0 if the resource id doesn't name one.</summary>
    public int subSkillId;
    public int count;

    public PlayerSubSkill(string resourceId, long count)
    {
        this.resourceId = resourceId;
        this.count = (int)count;
        subSkillId = cDataUtl.ToInt(resourceId[(resourceId.LastIndexOf('.') + 1)..]);
    }

    public PlayerSubSkill(kvo.api.ResourceOrder order) : this(order.rid ?? "", order.val) { }
}
