namespace kvo.database;

/// <summary>The common part of units and enemies. Each is its own asset.</summary>
public abstract class cCharacterBase : DataAsset
{
    public const int AbilityCount = 5;

    public int id;
    public string nickname = "";
    public string charaName = "";
    public string kana = "";
    public string text = "";
    public int element;

    // The values in battle. For units they are percentages of the class's values.
    public int life;
    public int power;
    public int defense;
    public int magicDefense;

    public int receiveRange;
    public int[] ability = new int[AbilityCount];
    public CharacterType.Gender gender;
    public int mainTribe;
    public int subTribe;
    public eEngageType receiveType;
    public int drawSize = 1; // percent
    public bool lookReversed;
    public int colorSetting;
    public string effect = "";
    public int resource; // names the pictures
    public int picture; // names the texts
    public int deadIndex;

    // The motions of attacks; 0 or less means the usual ones.
    public int attackMotion;
    public int attackMotionBlock;
    public int attackSkillMotion;
    public int attackSkillMotionBlock;
    public int attackExtraMotion;

    public int drawOrder;
}
