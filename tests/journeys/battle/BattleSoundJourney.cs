using kvo.engine.loop;
using kvo.engine.sound;

namespace kvo.journeys;

public sealed class BattleSoundJourney
{
    const string BeforeBattle = "se_1036";
    const string BattleStart = "se_1034";
    const string SkillReady = "se_106001";
    const string Skill = "se_106003";
    const string Thunder = "se_70006";

    /// <summary>Softer sounds can't be heard beside the fan of a computer.</summary>
    const int Silence = 300;

    [Fact]
    public void A_battle_has_music_and_a_sound_for_each_event()
    {
        var file = Path.Combine(Path.GetTempPath(), $"kvo-{Guid.NewGuid():N}.wav");
        var list = Path.ChangeExtension(file, ".tsv");
        try
        {
            using (var game = new PlayedGame())
            {
                game.GoHome();
                game.GiveAll();
                PlayedGame.TakeTheStrongest();
                game.Record(file);
                game.Fight(10103);
                float end = Clock.UnscaledNow + 25f;
                game.FightOn(() => Clock.UnscaledNow >= end);
            }
            var begun = File.ReadLines(list).Select(static line => line.Split('\t'))
                .Where(static cells => cells[1] == "begins").Select(static cells => cells[2]).ToList();
            Assert.Contains(Skill, begun);
            Assert.DoesNotContain(SkillReady, begun);
            Assert.DoesNotContain(Thunder, begun);
            Assert.True(begun.IndexOf(BeforeBattle) < begun.IndexOf(BattleStart));

            var seconds = WaveFile.Read(file, File.ReadAllBytes(file)).Samples.ToArray().Chunk(2 * Mixer.DefaultRate);
            Assert.All(seconds.SkipLast(1), static second => Assert.True(second.Max() > Silence));
        }
        finally
        {
            File.Delete(file);
            File.Delete(list);
        }
    }
}
