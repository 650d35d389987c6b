/*
 * Declares the client's calls for sound: stopping by player type, starting music or effects by
 * number, and asking about music. Code reaches it through the scene singleton, as cSePlayerButton
 * does on each press.
 */
namespace kvo.client.ui;

public enum eSoundPlayerType { None = 0, Se = 1, Bgm = 2, Environment = 3, Voice = 4, IntroBgm = 5, Movie = 6 }

/// <summary>Music, effects, voices and environment, with the player's volumes.</summary>
public sealed class SoundManager : SceneSingleton<SoundManager>
{
    public void StopAll(eSoundPlayerType soundType, float time) => throw new NotImplementedException();
    public bool IsPlayBgm(int playIndex) => throw new NotImplementedException();
    public void UpdateBgm(int bgmId, float time, Action? endCallBack, bool isLoadOnly) => throw new NotImplementedException();
    public void PlaySe(int seId, Action? endCallBack = null) => throw new NotImplementedException();
}
