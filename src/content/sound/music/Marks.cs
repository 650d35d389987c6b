namespace kvo.content.sound.music;

/// <summary>What stands behind a pitch.</summary>
[Flags]
enum Marks
{
    None = 0,
    Loud = 1,
    Soft = 2,
    Short = 4,
    SlideUp = 8,
}
