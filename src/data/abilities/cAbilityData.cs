/*
 * Holds one ability as loaded. The first read of talent copies talentList into an array and keeps
 * it, so talents added to the list later don't show up there.
 */
namespace kvo.database;

/// <summary>An ability: a name, a text and what it does.</summary>
public class cAbilityData : DataRow
{
    public int rarity;
    public string name = "";
    public string kana = "";
    public string text = "";
    public int restrictionForClass;
    public int restrictionForTribe;
    public int restrictionForElement;
    public int restrictionForFamily;
    public List<cAbilityTalent> talentList = [];
    [NonSerialized] cAbilityTalent[]? m_talent;
    public int recipeId;

    public cAbilityTalent[] talent => m_talent ??= [.. talentList];
}
