/*
 * Mixes the notes of an effect into one stereo sound and returns its samples. Place turns every
 * line into tones with a start and a volume for each side; Make sums them, adds the room, folds a
 * loop, and then applies gain and limiter. Folding has to come before the limiter, which must see
 * the tail and the beginning already added together.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.effects;

/// <summary>Renders an effect: its notes, the room, and an end without a click.</summary>
static class EffectMaker
{
    const int LimiterWindow = 220; // samples
    const float Silence = 0.0003f;

    readonly record struct Placed(Tone Tone, int Start, double Left, double Right);

    public static short[] Make(Effect effect)
    {
        var notes = Place(effect);
        // Max throws on an empty list, so an effect needs at least one note.
        int end = notes.Max(static note => note.Start + note.Tone.Left.Length);
        var sum = new Stereo(end + (effect.Room > 0 ? Signal.ToSamples(effect.Hall) : 0));
        foreach (var note in notes) sum.Add(note.Tone, note.Start, note.Left, note.Right);
        if (effect.Room > 0)
        {
            // The room reads from a copy because its answer is added to the sum itself.
            var send = new Stereo(sum.Length);
            send.Add(sum, effect.Room);
            new Room(effect.Hall).Add(send, sum);
        }
        if (effect.Loop > 0) sum = GoRound(sum, Signal.ToSamples(effect.Loop));

        sum.Scale(Signal.Amp(effect.Gain));
        Limiter.Run(sum, LimiterWindow);
        // A loop keeps its exact length so that it can repeat in time; only a sound that ends
        // loses its silent tail.
        return effect.Loop > 0 ? sum.ToShorts(0, sum.Length) : CutEnd(sum);
    }

    static List<Placed> Place(Effect effect)
    {
        var tones = new ToneMaker();
        var noise = new Noise(77);
        var placed = new List<Placed>();
        foreach (var line in effect.Notes)
            for (int n = 0; n < line.Times; n++)
            {
                double at = line.At, pitch = line.Pitch, pan = line.Pan, volume = line.Volume;
                if (line.Times > 1)
                {
                    // Each repetition has a slot of its own: with 4 times over 2 s, the second
                    // lands within 0.225 s of 0.75 s. A single note stays exactly where it was
                    // written.
                    at += line.Over * (n + 0.5 + 0.45 * noise.Next()) / line.Times;
                    pitch += line.Spread * noise.Next();
                    pan += 0.6 * noise.Next();
                    volume += 3 * noise.Next();
                }
                var slide = line.SlideTo == 0 ? default : new Slide(0, line.SlideTo, line.Length);
                var tone = tones.Make(
                    new Note(line.Patch, pitch, Signal.ToSamples(line.Length), Variant: n % 4, Slide: slide));
                double amp = Signal.Amp(volume);
                // Panning only lowers the far side: 0.5 gives half on the left and the full volume
                // on the right.
                placed.Add(
                    new Placed(tone, Signal.ToSamples(at), amp * Math.Min(1, 1 - pan), amp * Math.Min(1, 1 + pan)));
            }
        return placed;
    }

    /// <summary>Closes a loop: sound beyond the end is added at the beginning.</summary>
    static Stereo GoRound(Stereo sound, int length)
    {
        var round = new Stereo(length);
        for (int i = 0; i < sound.Length; i++)
        {
            // The remainder lets a tail longer than the loop wrap around several times.
            round.Left[i % length] += sound.Left[i];
            round.Right[i % length] += sound.Right[i];
        }
        return round;
    }

    static short[] CutEnd(Stereo sound)
    {
        int length = sound.Length;
        // Both sides have to be quiet before a sample is dropped, so a sound on one side only
        // isn't cut short.
        while (length > 0 && Math.Abs(sound.Left[length - 1]) < Silence && Math.Abs(sound.Right[length - 1]) < Silence)
            length--;
        Signal.FadeEnd(sound.Left.AsSpan(0, length));
        Signal.FadeEnd(sound.Right.AsSpan(0, length));
        return sound.ToShorts(0, length);
    }
}
