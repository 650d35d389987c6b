namespace kvo.engine.drawing;

/// <summary>What can be tinted, by timelines and by code.</summary>
public interface IColored
{
    Color Color { get; set; }
}

/// <summary>A group that fades as a whole.</summary>
public interface IFaded
{
    float Alpha { get; set; }
}
