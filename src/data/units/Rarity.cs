using kvo.engine.loop;

namespace kvo.database;

/// <summary>The rarity of a unit or a thing, with everything that depends on it.</summary>
public sealed class Rarity : DataRow
{
    public string idName = "";
    public string name = "";
    public int orderVal;
    public uint maxLevel = 1;
    public uint exp; // that a unit gives when it is used up
    public uint expBonus; // the same for each of its levels above 1
    public uint rentalPointRate;
    public uint unitPoint;
    public uint sale;
    public uint skillLevelExp;
    public uint costDownExp;
    public uint skillFirstRate = 100; // percent of the first wait
    public TalkEventBorderTable talkEventBorderTable = new();

    public string GetFramePath(string suffix) =>
        KnownPath.Of($"Icon/Icon_Face/Icon_Face_Frame_{idName}{suffix}.png");
    public string GetLogoPath() => $"ImgData/Rarity_Logo/Rarity_Logo_{idName}.png";
    public string GetItemRarityFramePath() => $"Icon/Icon_Item/Icon_Item_Frame_{idName}.png";
    public string GetItemBackPath() => $"Icon/Icon_Item/Icon_Item_Frame_bg_{idName}.png";
    public string GetSubSkillBackPath() => $"ImgData/Rarity_Logo/Rarity_LogoSkill_{idName}.png";

    public CharacterType.RarityType ToRarity()
    {
        foreach (var type in Enum.GetValues<CharacterType.RarityType>())
        {
            if (type.ToString() == idName) return type;
        }

        Log.Error($" {idName} is not defined");
        return CharacterType.RarityType.Unknown;
    }

    /// <summary>The conversations that a level-up unlocks, by level.</summary>
    public int[] GetTalkEventUnlocked(int beforeLevel, int afterLevel) =>
    [
        .. talkEventBorderTable.talkEventBorders
            .Select(border => (int)border.talkEventBorder)
            .Where(level => beforeLevel < level && level <= afterLevel)
    ];
}
