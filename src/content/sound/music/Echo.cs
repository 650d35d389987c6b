using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>An echo that changes sides and becomes duller.</summary>
static class Echo
{
    const double Dull = 3200;

    /// <summary>Writes the echo of the input. <paramref name="back"/> of it is repeated.</summary>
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
