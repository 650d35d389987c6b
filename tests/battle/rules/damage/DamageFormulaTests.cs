namespace kvo.battle.tests;

public sealed class DamageFormulaTests
{
    [Theory]
    [InlineData(1000, 1.5f, 300, 1200)]
    [InlineData(1000, 1.5f, 1450, 150)]     // a tenth gets through, of what the attributes made of it
    [InlineData(1000, 0.7f, 0, 700)]
    [InlineData(9, 1f, 50, 0)]
    [InlineData(333, 0.7f, 0, 233)]         // cut off before the defence
    [InlineData(100, 1f, -40, 140)]
    [InlineData(int.MaxValue, 1f, 500, int.MaxValue - 500)]
    [InlineData(int.MaxValue, 1.5f, 0, int.MaxValue)]
    public void Damage_is_scaled_by_the_attribute_and_reduced_by_defence(
        int power, float attributeRate, int defense, int expected) =>
        Assert.Equal(expected, DamageFormula.Reduce(DamageFormula.Scale(power, attributeRate), defense));
}
