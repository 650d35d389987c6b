using kvo.engine.timelines;

namespace kvo.engine.skeleton;

/// <summary>
/// Finds the place of a single bone at a moment of a motion. Rules need this in the middle of a step, whether or not
/// anything is shown, and get the same bits on every machine.
/// </summary>
public static class SkeletonPose
{
    internal const int ValueCount = 5;

    /// <summary>
    /// Finds a bone's place in pixels, seen from the figure's own place. Only the bone and its parents are looked at.
    /// </summary>
    /// <param name="motion">None for the figure as it is built.</param>
    // Hot: every blow and every missile that follows a figure.
    public static Vector2 BonePosition(SkeletonData data, SkeletonMotion? motion, float time, int bone)
    {
        Span<float> values = stackalloc float[ValueCount];
        var place = Vector2.Zero;
        for (; bone >= 0; bone = data.bones[bone].parent)
        {
            SetOwn(data.bones[bone], values);
            if (motion != null)
                foreach (var line in motion.bones)
                    if (line.bone == bone) Apply(line, time, values);
            place = StableMath.Transform(place, Matrix(values));
        }
        return place;
    }

    /// <summary>Gives the values of a bone as it is built; the order is that of <see cref="BoneValue"/>.</summary>
    internal static void SetOwn(BoneData bone, Span<float> values)
    {
        values[(int)BoneValue.Angle] = bone.angle;
        values[(int)BoneValue.X] = bone.x;
        values[(int)BoneValue.Y] = bone.y;
        values[(int)BoneValue.ScaleX] = bone.scaleX;
        values[(int)BoneValue.ScaleY] = bone.scaleY;
    }

    internal static void Apply(BoneLine line, float time, Span<float> values)
    {
        if (line.keys.Count == 0) return;

        float value = Evaluate(line.keys, time);
        ref float own = ref values[(int)line.value];
        if (line.value >= BoneValue.ScaleX) own *= value;
        else own += value;
    }

    internal static float Evaluate(List<MotionKey> keys, float time)
    {
        int next = 0;
        while (next < keys.Count && keys[next].time <= time) next++;
        if (next == 0) return keys[0].value;

        var from = keys[next - 1];
        if (next == keys.Count) return from.value;

        var to = keys[next];
        return from.value + (to.value - from.value) * from.ease.Apply((time - from.time) / (to.time - from.time));
    }

    internal static Matrix3x2 Matrix(ReadOnlySpan<float> values) =>
        Turned(values[0], values[3], values[4], values[1], values[2]);

    internal static Matrix3x2 Turned(float degrees, float scaleX, float scaleY, float x, float y)
    {
        if (degrees == 0f) return new Matrix3x2(scaleX, 0f, 0f, scaleY, x, y);

        float angle = degrees * (MathF.PI / 180f);
        float sin = StableMath.Sin(angle);
        float cos = StableMath.Cos(angle);
        return new Matrix3x2(scaleX * cos, scaleX * sin, -scaleY * sin, scaleY * cos, x, y);
    }
}
