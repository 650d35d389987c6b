/*
 * Checks that a recorder writes what a mixer plays into a wave file, with a list of events of the
 * same name beside it. Time is moved on by Advance() alone, and the files are read only after the
 * recorder has been disposed.
 */
using kvo.engine.sound;

namespace kvo.engine.tests.sound;

public sealed class SoundRecorderTests
{
    [Fact]
    public void A_recording_lists_the_sounds_that_began_or_were_cut_off()
    {
        var folder = Directory.CreateTempSubdirectory("kvo-recorder");
        try
        {
            var file = Path.Combine(folder.FullName, "evening.wav");
            var mixer = new Mixer();
            // The recorder starts at 3 s on the mixer's clock, but the times in its list must
            // begin at 0.
            mixer.Advance(3);
            var wave = Enumerable.Range(0, 44100).Select(static i => (short)(i % 100 * 80)).ToArray();
            var music = new Voice(mixer)
            {
                Clip = new AudioClip("bgm.wav", wave, 1), Volume = 0.25f, Loop = true,
                Role = SoundRole.Backdrop
            };
            var call = new Voice(mixer)
            {
                Clip = new AudioClip("call.wav", new short[44100], 1),
                Role = SoundRole.Speech
            };
            // Only 0.5 + 0.25 s pass before the recorder closes; the further second below must not
            // reach the file.
            using (var recorder = new SoundRecorder(mixer, file))
            {
                music.Play();
                mixer.Advance(0.5);
                recorder.Mark("a tap");
                call.Play();
                mixer.Advance(0.25);
                call.Stop();
            }
            mixer.Advance(1);

            var heard = WaveFile.Read(file, File.ReadAllBytes(file));
            Assert.Equal((0.75f, 2), (heard.Length, heard.Channels));
            // Compares the left channel at a place before the call begins, where the music still
            // has its full level.
            Assert.Equal(wave[1000..1100], Enumerable.Range(1000, 100).Select(i => heard.Samples[i * 2]));
            // The call began at 0.50 and was stopped at 0.75, hence the 0.25 at the end. Skip(1)
            // leaves out the first line of the list.
            Assert.Equal(
                ["0.00\tbegins\tbgm\tBackdrop\t1.00", "0.50\ta tap", "0.50\tbegins\tcall\tSpeech\t1.00",
                    "0.75\tmusic steps back", "0.75\tis cut\tcall\tSpeech\t0.25"],
                File.ReadLines(Path.ChangeExtension(file, ".tsv")).Skip(1));
        }
        finally { folder.Delete(recursive: true); }
    }
}
