/*
 * Checks what a battle sounds like. One test records a fight to a sound file with a list of its
 * events beside it, and reads both after the game has closed: which sounds began, in which order,
 * and whether each second can be heard. The other looks at the playing sources directly to see
 * that a unit has only one voice.
 */
using kvo.client.ui;
using kvo.database;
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
        // The recording writes its list of events beside the sound file under the same name, so
        // both have to be deleted at the end.
        var list = Path.ChangeExtension(file, ".tsv");
        try
        {
            // The game is disposed before the files are read, so that the recording is complete.
            using (var game = new PlayedGame())
            {
                game.GoHome();
                game.GiveAll();
                PlayedGame.TakeTheStrongest();
                game.Record(file);
                game.Fight(10103);
                game.FightOn(seconds: 25f);
            }
            var begun = File.ReadLines(list).Select(static line => line.Split('\t'))
                .Where(static cells => cells[1] == "begins").Select(static cells => cells[2]).ToList();
            Assert.Contains(Skill, begun);
            Assert.DoesNotContain(SkillReady, begun);
            Assert.DoesNotContain(Thunder, begun);
            Assert.True(begun.IndexOf(BeforeBattle) < begun.IndexOf(BattleStart));

            // The samples of both channels alternate, so one second holds twice the rate. The last
            // chunk can be shorter and is left out below.
            var seconds = WaveFile.Read(file, File.ReadAllBytes(file)).Samples.ToArray().Chunk(2 * Mixer.Rate);
            Assert.All(seconds.SkipLast(1), static second => Assert.True(second.Max() > Silence));
        }
        finally
        {
            File.Delete(file);
            File.Delete(list);
        }
    }

    [Fact]
    public void A_unit_that_speaks_again_interrupts_its_own_line()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var scene = game.Fight(10103);
        var units = scene.Battle!.PlayerManager.GetBattleObjects();
        game.FightOn(() => units.Count > 0);

        scene.Battle.Stage.Voice(units[0], (int)eVoiceType.ActivateSkill);
        // Long enough for the first line to have begun, but too short for it to end by itself.
        game.Driver.Frames(10);
        scene.Battle.Stage.Voice(units[0], (int)eVoiceType.Attack);
        game.Driver.Frames(3);
        Assert.Single(
            SoundManager.Instance.Object.GetAllBelow<AudioSource>(),
            static source => source is { IsPlaying: true, Role: SoundRole.Speech });
    }
}
