/*
 * Draws a row for each figure, with its motions one after another and each motion as six moments.
 * A MotionStage poses the figure and draws it on the shared sheet; it lives for one row only, so
 * its images are released before the next figure is loaded.
 */
using kvo.content.art.figures;

namespace kvo.content.art.sheets;

/// <summary>Figures in all their motions: a row for each figure and motion, six moments side by side.</summary>
static class MotionSheet
{
    const int Moments = 6;

    public static void Draw(string file, IReadOnlyList<MovingFigure> figures, float scale, float size = 1f,
        string color = "#D7ECD2")
    {
        // The figure with the most motions sets the width of the sheet. There must be at least one
        // figure, as Max fails on an empty list.
        int motions = figures.Max(figure => figure.Skeleton.motions.Count);
        // The size enlarges the cells but not the figures, for those that need more room.
        float width = 230f * size * scale, height = 250f * size * scale;
        using var sheet = new SheetCanvas((int)(motions * Moments * width), (int)(figures.Count * height), color);
        for (int row = 0; row < figures.Count; row++)
        {
            using var stage = new MotionStage(figures[row]);
            for (int i = 0; i < stage.Motions.Count; i++)
            {
                var motion = stage.Motions[i];
                float left = i * Moments * width, ground = (row + 1) * height - 30f * scale;
                sheet.Write($"{figures[row].Name} {motion.name}", left + 4f, ground + 22f * scale, size: 13f);
                // Dividing by Moments - 1 includes both ends: a motion of one second is shown at
                // 0, 0.2, 0.4, 0.6, 0.8 and 1.
                for (int moment = 0; moment < Moments; moment++)
                    stage.Draw(sheet, motion.name, motion.length * moment / (Moments - 1),
                        left + (moment + 0.5f) * width, ground, scale);
            }
        }
        sheet.Save(file);
    }
}
