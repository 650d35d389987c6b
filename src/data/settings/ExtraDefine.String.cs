/*
 * Defines the keys of text settings. Property.GetData compares them with its PropString entries
 * and returns an empty text when none matches.
 */
namespace kvo.database;

public static partial class ExtraDefine
{
    /// <summary>Keys of values that are texts.</summary>
    public enum String
    {
        /// <summary>
        /// The numbers are written out, so adding or moving a key doesn't shift the others.
        /// </summary>
        Game_General_Timezone = 0,
        Game_PlayerInitial_Wallets = 1,
        Game_Tutorial_GachaId = 2,
        Game_Tutorial_GachaGroup = 3,
        Game_Tutorial_LastHelpId = 4,
        Game_AfterTutorial_BossChallenge_HelpId = 5,
        Game_AfterTutorial_SpChallenge_HelpId = 6,
        Game_AfterTutorial_SubStory_HelpId = 7,
        Game_AfterTutorial_ClassChange_HelpId = 8,
        Game_AfterTutorial_Rental_HelpId = 9,
        Game_PreRelease_SocialPageUrl = 10,
    }
}
