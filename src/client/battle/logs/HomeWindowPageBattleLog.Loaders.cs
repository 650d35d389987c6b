using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Entries show only when all their faces are loaded, one entry after the other, so that none appears in pieces.
/// </summary>
public sealed partial class HomeWindowPageBattleLog
{
    sealed class BannerLoaderQueue
    {
        readonly List<BannerLoader> queue = [];
        BannerLoader? currentLoader;

        /// <summary>
        /// Quick scrolling gives an entry one battle after another. Only the last one is loaded, so that no other entry
        /// waits for those that have passed.
        /// </summary>
        public void Enqueue(BannerLoader loader)
        {
            queue.RemoveAll(loader.Replaces);
            queue.Add(loader);
        }

        public void Update()
        {
            if (currentLoader is { IsFinished: false } || queue.Count == 0) return;

            currentLoader = queue[0];
            queue.RemoveAt(0);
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

        public bool Replaces(BannerLoader older) => older.banner == banner;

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
