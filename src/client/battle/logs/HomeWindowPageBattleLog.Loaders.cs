using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Entries show only when all their faces are loaded, one entry after the other, so that none appears in pieces.
/// </summary>
public sealed partial class HomeWindowPageBattleLog
{
    sealed class BannerLoaderQueue
    {
        /// <summary>How many entries wait at most. A player who scrolls past many needs only the last ones.</summary>
        const int MAX_LENGTH = 5;

        readonly Queue<BannerLoader> queue = new();
        BannerLoader? currentLoader;

        public void Enqueue(BannerLoader loader)
        {
            while (queue.Count >= MAX_LENGTH) queue.Dequeue();
            queue.Enqueue(loader);
        }

        public void Update()
        {
            if (currentLoader is { IsFinished: false } || !queue.TryDequeue(out currentLoader)) return;

            currentLoader.Start();
        }
    }

    sealed class BannerLoader
    {
        readonly BattleLogBanner banner;
        readonly BattleLogInfo info;
        readonly int currentVersion;
        readonly HomeWindowPageBattleLog window;

        public BannerLoader(BattleLogBanner banner, BattleLogInfo info, int currentVersion,
            HomeWindowPageBattleLog window)
        {
            (this.banner, this.info, this.currentVersion, this.window) = (banner, info, currentVersion, window);
            banner.Clear(info);
        }

        public bool IsFinished { get; private set; }

        public void Start() => window.StartRoutine(Load());

        IEnumerator Load()
        {
            int pending = 0;
            var icons = info.Units.Select(static unit => BattleLogFace.IconOf(unit, isBom: false))
                .Append(BattleLogFace.IconOf(info.RentalUnit, isBom: false))
                .Append(BattleLogFace.IconOf(info.Bom, isBom: true));
            foreach (string path in icons.Select(static icon => icon?.IconPath).OfType<string>())
            {
                pending++;
                GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(path, _ => pending--);
            }
            while (pending > 0) yield return null;

            IsFinished = true;
            // Meanwhile the list may have given the cell to another battle.
            if (banner.Info != info) yield break;

            bool canReplay = currentVersion == info.Version;
            banner.Setup(info, canReplay, canReplay ? () => window.OnReplay(info) : window.OnCanNotReplay);
        }
    }
}
