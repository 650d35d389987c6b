/*
 * Plays from the title into a quest, crowds its field with enemies and measures the views, whole
 * frames and the painting of the picture. Enter leads the driver to the fight and notes how long
 * the sortie took; Run then adds the crowd and lets frames pass until the number of effects is
 * steady. The later measurements build on that state, so their order matters: the last one hides
 * the battle's controls for good. Strike supplies the effects, and Paint draws a list and waits
 * for the device.
 */
using System.Diagnostics;
using kvo.app;
using kvo.client.battle;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.ui.title;
using kvo.window;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.bench.battle;

/// <summary>A field with sixty fighters and as many effects.</summary>
sealed class FieldSpeed : Measurement
{
    const int Quest = 10101;
    const int Fighters = 60;

    /// <summary>How many effects begin in each frame. Each lasts ten frames.</summary>
    const int NewEffects = 6;

    /// <summary>
    /// Counts strikes rather than frames, so it grows by six in each frame.
    /// </summary>
    int m_frame;
    /// <summary>
    /// Enter sets this, so it may only be read after that call.
    /// </summary>
    double m_secondsToBegin;

    public override IEnumerable<Result> Run()
    {
        string folder = Directory.CreateTempSubdirectory("kvo").FullName;
        using (var game = new LocalGame(new HostOptions { DataFolder = folder }))
        {
            game.Begin();
            var scene = Enter(new Driver(game.Host) { Patience = 30f });
            yield return new Result("from the sortie to the fight, fades left out", m_secondsToBegin, "s", Most: 0.3);
            var (battle, views) = (scene.Battle!, scene.Views);
            Crowd.Add(battle, Fighters);

            // Strikes come before the host's frame, so that this frame already handles the new
            // effects.
            void Frame()
            {
                for (int i = 0; i < NewEffects; i++) Strike(battle);
                game.Host.Frame();
            }

            // Six new effects a frame, each lasting ten frames, keep about sixty alive. The rest
            // of the 600 frames warms up the code.
            for (int i = 0; i < 600; i++) Frame();
            // Only the views are updated here; the battle doesn't advance between the rounds.
            yield return new Result("the views alone", Fastest(views.Update, rounds: 200) * 1000, "ms");
            yield return new Result("allocated by them", Allocated(views.Update, rounds: 300), "bytes", Most: 0);
            yield return new Result("a whole frame with its drawing list", Fastest(() =>
            {
                Frame();
                game.Host.Drawing.Redraw();
            }, rounds: 200) * 1000, "ms", Most: 1.4);

            using var target = new RenderTarget2D(
                Studio.Device, Screen.Width, Screen.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
            // The yardstick has as many quads as the real list, but a single white texture and no
            // transformation.
            var bare = new DrawList();
            var white = kvo.engine.drawing.Texture.White;
            for (int i = 0; i < game.Host.Drawing.List.QuadCount; i++)
                bare.AddQuad(white, Place(i), Vector2.Zero, Vector2.One, Matrix3x2.Identity, uint.MaxValue);
            double share = Ratio(() => Paint(game.Host.Drawing.List, target), () => Paint(bare, target));
            yield return new Result("its picture, compared with as many bare sprites", share, "times", Most: 3);
            // The list still holds the controls until another frame has run and the list is drawn
            // up again.
            SceneObject.FindAnywhere<BattleHud>()!.Object.IsActive = false;
            Frame();
            game.Host.Drawing.Redraw();
            Paint(game.Host.Drawing.List, target);
            yield return new Result("drawing calls without plates and buttons", Studio.Painter.Calls, "", Most: 6);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Forty sprites fill a row. Sprite 85 is in column 5 of row 2, so it starts at -4.5 and -3.
    /// The steps are smaller than the size of 0.4, so neighbours overlap.
    /// </summary>
    static Rect Place(int sprite) => new(sprite % 40 * 0.3f - 6f, sprite / 40 * 0.2f - 3.4f, 0.4f, 0.4f);

    /// <summary>
    /// Reading back one pixel forces the device to finish; otherwise only the submission of the
    /// calls would be timed.
    /// </summary>
    static void Paint(DrawList list, RenderTarget2D target)
    {
        var pixel = new Microsoft.Xna.Framework.Color[1];
        Studio.Painter.Paint(list, Camera.MainView, target, target.Bounds);
        target.GetData(0, new(0, 0, 1, 1), pixel, 0, 1);
    }

    /// <summary>Frames run as fast as possible, so that fades take hardly any time.</summary>
    GameScene Enter(Driver driver)
    {
        driver.Tap("OK");
        driver.WaitFor<cWindowTitle>();
        driver.Tap("Sky");
        driver.Tap("同意して始める");
        driver.WaitFor<HomeStateController>();
        driver.WaitUntil(static () => !SceneChanger.Instance.IsChanging, "the home is there");
        // The first login bonus begins with a story, which would lie over the field.
        driver.Tap("スキップ");
        driver.Wait(2f);
        // The way to the home and its story are over, so only the sortie is timed.
        long start = Stopwatch.GetTimestamp();
        GameScene.CallGameScene(
            Quest, playStory: false, txid: "", subSkills: null,
            isReplay: false, useReplayUnit: false, playPreAdv: false);
        var scene = driver.WaitFor<GameScene>();
        driver.WaitUntil(() => scene.Battle?.Loop.Phase == eGamePhase.Main, "the fight has begun");
        m_secondsToBegin = OnUsualMachine(Stopwatch.GetElapsedTime(start).TotalSeconds);
        return scene;
    }

    /// <summary>
    /// The enemies are struck in turn, and the shown number changes each time: the first strike
    /// hits enemy 0 with a 1.
    /// </summary>
    void Strike(GameSystem battle)
    {
        var enemies = battle.EnemyManager.GetBattleObjects();
        var struck = enemies[m_frame++ % enemies.Count];
        battle.Stage.Effect(101, struck, struck.GetPosition(), by: null);
        battle.Stage.Number(struck, m_frame % 997, eDamageCalcType.Physical, CharacterType.AttributeResult.Normal);
    }
}
