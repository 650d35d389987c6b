namespace kvo.content.sound.calls;

/// <summary>How a consonant begins a syllable. Without a mouth of its own it takes the vowel's.</summary>
readonly record struct Consonant(double Seconds, double Voice, double Breath = 0, double Hiss = 0,
    double HissHertz = Speech.UsualHiss, Mouth? Mouth = null, bool IsStop = false);
