using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>An echo that jumps from side to side and grows duller.</summary>
static class Echo
{
    const double Dull = 3200;

    /// <summary>Writes the answer to what was sent; <paramref name="back"/> of it is heard again.</summary>
    public static void Run(Stereo send, Stereo answer, int delay, double back)
    {
        answer.Clear();
        double share = 1 - Math.Exp(-2 * Math.PI * Dull / Signal.Rate);
        double left = 0, right = 0;
        for (int i = delay; i < send.Length; i++)
        {
            int from = i - delay;
            left += share * ((send.Left[from] + send.Right[from]) / 2 + back * answer.Right[from] - left);
            right += share * (answer.Left[from] - right);
            answer.Left[i] = (float)left;
            answer.Right[i] = (float)right;
        }
    }
}
