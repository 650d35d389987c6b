namespace kvo.battle;

/// <summary>The arithmetic of a blow, in whole numbers that are cut off after each of its steps.</summary>
public static class DamageFormula
{
    /// <summary>
    /// The power with what the attributes of both sides make of it. What doesn't fit is the greatest number.
    /// </summary>
    public static int Scale(int power, float attributeRate)
    {
        float scaled = attributeRate * power;
        return scaled >= int.MaxValue ? int.MaxValue : StableMath.ToInt(scaled);
    }

    /// <summary>A tenth always gets through.</summary>
    public static int Reduce(int damage, int defense) => Math.Max(damage - defense, damage / 10);
}
