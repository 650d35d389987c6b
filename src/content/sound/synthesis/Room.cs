namespace kvo.content.sound.synthesis;

/// <summary>
/// The reverb of the room: eight delay lines that feed each other, each a little longer than the one before.
/// </summary>
sealed class Room
{
    const int Wait = 794; // samples
    const int LineCount = 8;
    const double Damp = 5200;

    static readonly int[] LineLengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    readonly Side m_left = new(142, 379, 613);
    readonly Side m_right = new(107, 277, 523);
    readonly double[][] m_lines = Array.ConvertAll(LineLengths, static length => new double[length]);
    readonly int[] m_at = new int[LineCount];
    readonly double[] m_low = new double[LineCount];
    readonly double[] m_gain;

    /// <summary><paramref name="hall"/>: the seconds until the reverb has fallen by 60 dB.</summary>
    public Room(double hall) =>
        m_gain = Array.ConvertAll(LineLengths, length => Math.Pow(10, -3 * length / (Signal.Rate * hall)));

    /// <summary>Adds the reverb to the target.</summary>
    public void Add(Stereo send, Stereo target)
    {
        double damp = 1 - Math.Exp(-2 * Math.PI * Damp / Signal.Rate);
        var low = m_low;
        for (int i = 0; i < send.Length; i++)
        {
            double left = 0.5 * m_left.Next(send.Left[i]);
            double right = 0.5 * m_right.Next(send.Right[i]);
            double sum = 0;
            for (int j = 0; j < LineCount; j++)
            {
                low[j] += damp * (m_lines[j][m_at[j]] - low[j]);
                sum += low[j];
            }
            sum /= 4;
            for (int j = 0; j < LineCount; j++)
            {
                m_lines[j][m_at[j]] = m_gain[j] * (low[j] - sum) + ((j & 1) == 1 ? right : left);
                if (++m_at[j] == m_lines[j].Length) m_at[j] = 0;
            }
            target.Left[i] += (float)(low[0] - low[2] + low[4] - low[6]);
            target.Right[i] += (float)(low[1] - low[3] + low[5] - low[7]);
        }
    }

    /// <summary>The sound of one side is delayed and scattered by three all-pass filters.</summary>
    sealed class Side(params int[] lengths)
    {
        readonly double[] m_wait = new double[Wait];
        readonly double[][] m_buffers = Array.ConvertAll(lengths, static length => new double[length]);
        readonly int[] m_places = new int[lengths.Length];
        int m_at;

        public double Next(double input)
        {
            double x = m_wait[m_at];
            m_wait[m_at] = input;
            if (++m_at == Wait) m_at = 0;
            for (int i = 0; i < m_buffers.Length; i++)
            {
                var buffer = m_buffers[i];
                int at = m_places[i];
                double y = buffer[at] - 0.6 * x;
                buffer[at] = x + 0.6 * y;
                m_places[i] = at + 1 == buffer.Length ? 0 : at + 1;
                x = y;
            }
            return x;
        }
    }
}
