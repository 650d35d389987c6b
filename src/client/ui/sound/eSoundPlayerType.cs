/*
 * Selects the audio pool, volume setting and properties of a sound.
 */
namespace kvo.client.ui;

public enum eSoundPlayerType { None = 0, Se = 1, Bgm = 2, Environment = 3, Voice = 4, IntroBgm = 5, Movie = 6 }
