using kvo.window.devices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.bench.app;

/// <summary>
/// How much memory a window needs that shows as many pictures as a screen of the game, but no game. With a software
/// renderer, that is more than a quarter of what <see cref="MemoryUse"/> measures.
/// </summary>
sealed class BareWindow : Measurement
{
    public override IEnumerable<Result> Run()
    {
        using var screen = new VirtualScreen(1280, 720);
        NativeHeap.Prepare();
        using var window = new Pictures();
        window.Run();
        yield return new Result("a window without a game", window.Memory / 1e6, "MB");
    }

    sealed class Pictures : Game
    {
        const int Count = 2000;
        const int Frames = 200;

        SpriteBatch m_batch = null!;
        Texture2D m_picture = null!;
        int m_frame;

        public Pictures() => _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = 1280,
            PreferredBackBufferHeight = 720,
        };

        public long Memory { get; private set; }

        protected override void LoadContent()
        {
            m_batch = new SpriteBatch(GraphicsDevice);
            m_picture = new Texture2D(GraphicsDevice, 1, 1);
            m_picture.SetData([Color.White]);
        }

        protected override void Draw(GameTime gameTime)
        {
            m_batch.Begin();
            for (int i = 0; i < Count; i++)
                m_batch.Draw(m_picture, new Rectangle(i % 50 * 25, i / 50 * 17, 60, 60), Color.White);
            m_batch.End();
            if (++m_frame < Frames) return;

            Memory = Environment.WorkingSet;
            Exit();
        }
    }
}
