/*
 * Feeds fixed draws to the two choosers of GachaStagePlayer and compares the names they return,
 * joined by a space.
 */
using static kvo.database.CharacterType.RarityType;
using RarityType = kvo.database.CharacterType.RarityType;

namespace kvo.client.tests.shop;

/// <summary>The hints about the result that the animation of a draw gives.</summary>
public sealed class GachaStageTests
{
    /// <summary>
    /// The name starts with 1 for a single prize and All for several. An SR among the prizes gives
    /// Weapon_A_g, even beside an SSR.
    /// </summary>
    public static TheoryData<RarityType[], int, string> Draws => new()
    {
        { [R], 0, "1_Normal Weapon_A_n" },
        { [HR, R], 0, "All_Normal Weapon_A_n" },
        { [R, SR, HR], 0, "All_Gold Weapon_A_g" },
        { [SSR], 19, "1_Rainbow_Yellow Weapon_A_n" },
        { [SSR, SR], 20, "All_Rainbow Weapon_A_g" },
        { [SSR, R, SSR], 0, "All_Rainbow Weapon_A_n" },
    };

    [Theory, MemberData(nameof(Draws))]
    public void The_animation_of_a_draw_depends_on_the_rarity_of_the_prize(
        RarityType[] drawn, int chance, string expected)
    {
        Assert.Equal(expected,
            $"{GachaStagePlayer.ChoosePerformance(drawn, chance)} {GachaStagePlayer.ChooseWeapon(drawn, false)}");
        // A pickup overrides the rarities: each row must give the same weapon.
        Assert.Equal("Weapon_B_r", GachaStagePlayer.ChooseWeapon(drawn, isPickup: true));
    }
}
