namespace kvo.battle;

/// <summary>What a manager needs to know to put somebody on the field.</summary>
public class CreateElementBaseData(CharacterDataBase data)
{
    public CharacterDataBase Data { get; set; } = data;
}
