namespace kvo.battle;

/// <summary>The data with which a manager puts a fighter on the field.</summary>
public class CreateElementBaseData(CharacterDataBase data)
{
    public CharacterDataBase Data { get; set; } = data;
}
