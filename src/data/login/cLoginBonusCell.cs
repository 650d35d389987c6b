namespace kvo.database;

/// <summary>One day of a sheet, with the character who speaks about it.</summary>
public sealed class cLoginBonusCell : DataRow
{
    public int day;
    public int layout_id;
    public int item_id;
    public cLoginBonusRewardTable rewards = new();
    public int chara_id;
    public int voice_id; // eVoiceType
    public string speech_text = "";
}
