/*
 * Joins a row of the list with its record: the record carries the number and answers the list's
 * questions about layout, and Setup writes the number into the label.
 */
using System.Numerics;
using kvo.client.ui;
using kvo.engine.scene;
using kvo.engine.text;

namespace kvo.app.gallery;

/// <summary>A row of the long list.</summary>
sealed class WidgetEntry : ScrollContentBase<WidgetEntry.Entry>
{
    public sealed record Entry(int Number) : IRecycleScrollNode
    {
        public Vector2 GetNodeSize() => new(292f, 76f);
        public int GetLineSize() => 1;
        public bool IsExclude() => false;
    }

    [Template] TextLabel m_label = null!;

    public void Setup(Entry entry) => m_label.Text = $"{entry.Number}番目";
}
