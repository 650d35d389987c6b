namespace kvo.content.sound.calls;

/// <summary>Four formants in hertz: the shape of a mouth.</summary>
readonly record struct Mouth(double First, double Second, double Third, double Fourth)
{
    public double this[int place] => place switch { 0 => First, 1 => Second, 2 => Third, _ => Fourth };
}
