namespace kvo.database;

/// <summary>A difficulty that the player can add to a training.</summary>
public sealed class cTrainingEventMenuData : DataRow
{
    public int quest_id;
    public int type; // of one type only one can be chosen
    public int training_id;
    public string name = "";
    public string description = "";
    public int rank;
    public int premise_menu_id;
    public int sort;
    public string icon = ""; // its dish
}
