namespace kvo.content.sound.calls;

/// <summary>The beginning of a syllable. A consonant without its own mouth shape uses that of the vowel.</summary>
readonly record struct Consonant(double Seconds, double Voice, double Breath = 0, double Hiss = 0,
    double HissHertz = Speech.UsualHiss, Mouth? Mouth = null, bool IsStop = false);
