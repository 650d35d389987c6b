/*
 * Writes the backdrop of the ground picture from back to front: a gradient, stars, the moon, far
 * isles and clouds. Places are parts of the map's width and height, while sizes are multiplied by
 * m_scale, so the same tables serve maps of different sizes. AddGround calls AddSky before any
 * isle, because what is written later lies on top.
 */
using System.Numerics;

namespace kvo.content.art.maps;

/// <summary>What lies behind the islands.</summary>
sealed partial class GroundWriter
{
    static readonly (float X, float Y, float Size, float Alpha)[] Clouds =
        [(0.14f, 0.2f, 0.8f, 0.7f), (0.8f, 0.13f, 0.8f, 0.65f), (0.66f, 0.11f, 0.5f, 0.5f), (0.2f, 0.84f, 1.3f, 0.75f),
            (0.95f, 0.78f, 1.3f, 0.75f), (0.6f, 0.93f, 1.1f, 0.6f)];
    static readonly (float X, float Y, float Size)[] FarIsles =
        [(0.26f, 0.1f, 0.9f), (0.9f, 0.09f, 0.7f), (0.04f, 0.14f, 0.55f)];

    void AddSky()
    {
        var sky = Colors("sky");
        Add($"grad {sky[0]} {sky[1]} | 0 0 {m_map.Width} {m_map.Height}");
        AddStars();
        // IsNight only says that the land has a moon entry. It must be asked first, as Color fails
        // on a missing key; the value "none" gives a night without a moon.
        if (IsNight && Color("moon") != "none") AddMoon(new Vector2(m_map.Width * 0.7f, m_map.Height * 0.13f));
        foreach (var (x, y, size) in FarIsles)
        {
            Add($"group translate({x * m_map.Width:0.#},{y * m_map.Height:0.#}) scale({size * m_scale:0.##})");
            Add($" fill {sky[0]}~{sky[1]}:50~{Rock}:12 | "
                + "M-60,0C-40,-14 40,-16 62,0C50,12 30,14 24,30L10,24L2,46L-14,28L-24,34C-30,14 -50,14 -60,0Z");
            Add($" fill {Grass}~{sky[1]}:50 | M-62,0C-40,-18 40,-20 64,0C40,10 -40,10 -62,0Z");
            Add($" fill #E6B7A8~{sky[1]}:25 | M-14,-10L-14,-24L-22,-24L0,-38L22,-24L14,-24L14,-10Z");
        }
        foreach (var (x, y, size, alpha) in Clouds)
        {
            Add($"group translate({x * m_map.Width:0.#},{y * m_map.Height:0.#}) scale({size * m_scale:0.##})");
            Add($" fill {Color("cloud")} a{alpha} | "
                + "M-78,20C-100,20 -104,-8 -80,-12C-78,-36 -46,-44 -32,-28"
                + "C-20,-52 22,-52 30,-24C50,-38 78,-24 74,-4C98,-4 98,20 76,20Z");
        }
    }

    /// <summary>Adds stars at night and snowflakes by day.</summary>
    void AddStars()
    {
        // Grows with both sides of the map to keep the stars equally dense: 2560 x 1440 gets 4
        // times the land's number.
        float area = m_scale * m_map.Height / ScreenHeight;
        for (int i = 0; i < m_map.Land.Stars * area; i++)
        {
            // Steps of the golden ratio and a similar number give an even distribution without lines.
            float x = (i * 0.7549f + 0.1f) % 1f * m_map.Width, y = (i * 0.5698f + 0.05f) % 1f * m_map.Height * 0.8f;
            // At night one in seven is a star with four points. The others are dots with a radius
            // from 1.2 to 2.1, and all stay in the upper 80 percent.
            if (IsNight && i % 7 == 3)
                Add($"fill #FFF3CF a0.9 | M{x:0.#},{y - 6f:0.#}"
                    + "l1.4,4.6l4.6,1.4l-4.6,1.4l-1.4,4.6l-1.4,-4.6l-4.6,-1.4l4.6,-1.4Z");
            else Add($"fill white a0.7 | {Ellipse(new Vector2(x, y), 1.2f + i % 4 * 0.3f, 1.2f + i % 4 * 0.3f)}");
        }
    }

    /// <summary>
    /// The radius is 40 on a screen 1280 wide. A faint halo half as large again lies behind the
    /// disc, and two spots lie on it.
    /// </summary>
    void AddMoon(Vector2 middle)
    {
        float size = 40f * m_scale;
        Add($"fill white a0.08 | {Ellipse(middle, size * 1.5f, size * 1.5f)}");
        Add($"fill {Color("moon")} | {Ellipse(middle, size, size)}");
        Add($"fill {Color("moon")}~sun:20 | "
            + Ellipse(middle + new Vector2(-0.3f, -0.2f) * size, size * 0.15f, size * 0.15f));
        Add($"fill {Color("moon")}~sun:20 | "
            + Ellipse(middle + new Vector2(0.3f, 0.3f) * size, size * 0.2f, size * 0.2f));
    }
}
