namespace ServerData;

/// <summary>An ability that can be attached to units.</summary>
public sealed class PlayerSubSkill
{
    public string resourceId;

    /// <summary>The number of the ability; 0 when the resource id names none.</summary>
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
