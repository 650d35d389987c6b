/*
 * Filters samples one by one with two remembered outputs; Set may move the frequency in between
 * without clearing them.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.calls;

/// <summary>One formant.</summary>
struct Resonator(double width)
{
    readonly double m_r = Math.Exp(-Math.PI * width / Signal.Rate);
    double m_b, m_last, m_before;

    public void Set(double hertz) => m_b = 2 * m_r * Math.Cos(2 * Math.PI * hertz / Signal.Rate);

    public double Next(double x)
    {
        // The first factor keeps the gain at zero hertz at 1, wherever the formant lies.
        double y = (1 - m_b + m_r * m_r) * x + m_b * m_last - m_r * m_r * m_before;
        m_before = m_last;
        m_last = y;
        return y;
    }
}
