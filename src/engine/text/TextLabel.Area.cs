namespace kvo.engine.text;

public sealed partial class TextLabel
{
    /// <summary>
    /// The part of the world that the letters cover, without the space between lines. Empty when there is nothing to
    /// read.
    /// </summary>
    internal Rect VisibleArea
    {
        get
        {
            if (m_text.Length == 0 || Color.A <= 0f || Revealed <= 0f || Opening is not { } opening || !LayOut())
                return default;

            float air = (LineStep - m_size) * 0.5f;
            Rect? area = null;
            for (int i = 0; i < m_layout.Lines.Count; i++)
            {
                if (m_layout.Lines[i].Width <= 0f) continue;

                var start = LineStart(i);
                var line = new Rect(start.X, start.Y - LineStep + air, m_layout.Lines[i].Width, m_size);
                area = area?.Union(line) ?? line;
            }
            if (area is not { } found) return default;

            var (one, other) = (Place.ToWorld(found.Min), Place.ToWorld(found.Max));
            return Rect.FromCorners(Vector2.Min(one, other), Vector2.Max(one, other)).Common(opening);
        }
    }
}
