namespace kvo.engine.sound;

/// <summary>What a sound is to the others: music and air step back while somebody speaks.</summary>
public enum SoundRole { Usual = 0, Speech = 1, Backdrop = 2 }
