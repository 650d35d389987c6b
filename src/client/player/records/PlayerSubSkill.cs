using System.Globalization;

namespace ServerData;

/// <summary>An ability that can be attached to units.</summary>
public sealed class PlayerSubSkill : Base
{
    public string resourceId;
    public int subSkillId;
    public int count;

    /// <exception cref="FormatException">The id doesn't end in a number.</exception>
    public PlayerSubSkill(string resourceId, long count)
    {
        this.resourceId = resourceId;
        this.count = (int)count;
        subSkillId = int.Parse(resourceId[(resourceId.LastIndexOf('.') + 1)..], CultureInfo.InvariantCulture);
    }

    public PlayerSubSkill(kvo.api.ResourceOrder order) : this(order.rid ?? "", order.val) { }
}
