namespace kvo.client.battle;

/// <summary>Lets each sound of a battle rest before it begins again, so that nothing rattles or nags.</summary>
sealed class SoundRests
{
    /// <summary>Ten equal blows in one moment make one sound, and many in a row don't rattle.</summary>
    const int UsualFrames = 3;

    /// <summary>The frame in which each sound began last, by the sound's number.</summary>
    readonly Dictionary<int, long> m_starts = [];

    /// <summary>Whether the sound may begin now. If so, its next rest begins with it.</summary>
    // Hot: every blow.
    public bool TryEnd(int soundId, int restFrames)
    {
        if (m_starts.TryGetValue(soundId, out long start)
            && Clock.Frame - start < Math.Max(restFrames, UsualFrames)) return false;

        m_starts[soundId] = Clock.Frame;
        return true;
    }
}
