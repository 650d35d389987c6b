namespace kvo.engine.sound;

/// <summary>The role of a sound: music and airs become softer while a unit speaks.</summary>
public enum SoundRole { Usual = 0, Speech = 1, Backdrop = 2 }
