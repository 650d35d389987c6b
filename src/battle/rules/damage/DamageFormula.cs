namespace kvo.battle;

/// <summary>The calculation of a blow in whole numbers. The result of each step is rounded down.</summary>
public static class DamageFormula
{
    /// <summary>
    /// The power multiplied by the effect of both attributes. Results that are too large become the largest possible
    /// number.
    /// </summary>
    public static int Scale(int power, float attributeRate)
    {
        float scaled = attributeRate * power;
        return scaled >= int.MaxValue ? int.MaxValue : StableMath.ToInt(scaled);
    }

    /// <summary>The damage after the defence. At least a tenth of it always remains.</summary>
    public static int Reduce(int damage, int defense) => Math.Max(damage - defense, damage / 10);
}
