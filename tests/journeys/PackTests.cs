/*
 * Compares the built content with what the client can ask for. Paths are gathered from the string
 * literals of the client assembly and from its enums, characters, goods and table rows, and each
 * must be found among the files of the bundles. Two more tests load each template with no more
 * than its listed bundles, and measure the peaks and loop points of the music. The tests start a
 * PlayedGame first, and the path collectors read singletons and master tables, so they are called
 * only after the game has gone home.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using kvo.battle;
using kvo.client;
using kvo.client.account;
using kvo.client.battle;
using kvo.client.player;
using kvo.client.ui;
using kvo.content.builder;
using kvo.database;
using kvo.engine.bundles;
using kvo.engine.formats;
using kvo.engine.scene;
using kvo.engine.sound;

namespace kvo.journeys;

/// <summary>Checks that the content has everything that the game asks for.</summary>
public sealed class PackTests
{
    [Fact]
    public void Every_path_that_the_game_can_load_has_a_file()
    {
        // Stays alive to the end of the test, because the queries below are lazy and read the
        // singletons only while the list of missing paths is built.
        using var played = new PlayedGame();
        played.GoHome();
        var files = FilesOfPack();

        // The first segment of a path decides whether a literal in the code can be one at all. A
        // text such as "a/b.png" is looked up only if the pack has a folder "a". The generated
        // paths aren't filtered this way, so they are also reported when their whole folder is
        // missing.
        var folders = files.Select(file => file.Split('/')[0]).ToHashSet();
        var asked = TextsInCode()
            .Where(text => text.Split('/') is [var folder, _, ..] && folders.Contains(folder) && IsWhole(text))
            .Concat(PathsOfKinds()).Concat(PathsOfCharacters()).Concat(PathsOfGoods()).Concat(PathsOfRows());
        // An empty path stands for a picture that an icon doesn't have, so it isn't missing. The
        // rest is sorted and without duplicates, to make the message of the assertion readable.
        var missing = asked.Where(path => path != "" && !files.Contains(path)).Distinct().Order().ToList();
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    [Fact]
    public void Every_template_can_be_read_with_the_bundles_listed_for_it()
    {
        using var played = new PlayedGame();
        // Single throws unless there is exactly one list. The folder that holds it is the base for
        // the bundle files below.
        var host = new DirectoryInfo(SourceFolder.BuiltContent)
            .EnumerateFiles("ablist.json", SearchOption.AllDirectories).Single().Directory!;
        var list = JsonMapper.Read<cAssetBundleData>(File.ReadAllText(Path.Combine(host.FullName, "ablist.json")));
        // A bundle's file name is its hash directly followed by its path, with nothing in between.
        // ToDictionary throws if two entries of the list have the same path.
        var files = list.data.ToDictionary(bundle => bundle.path,
            bundle => File.ReadAllBytes(Path.Combine(host.FullName, bundle.hash + bundle.path)));

        int templates = 0;
        // A first byte of 'K' marks a bundle that can be loaded as it is, the same test as in
        // Decipher. The others are skipped here.
        foreach (var bundle in list.data.Where(bundle => files[bundle.path][0] == 'K'))
        {
            // Each bundle gets a library of its own. With a shared one, a bundle loaded earlier
            // could stand in for a dependency that the list forgot, and the test would pass. Only
            // the component types are taken from the running game.
            var library = new AssetLibrary { Components = played.Game.Host.Assets.Components };
            var loaded = library.Load(files[bundle.path]);
            var paths = loaded.Paths.Where(path => path.EndsWith(".prefab", StringComparison.Ordinal)).ToList();
            if (paths.Count == 0) continue;

            // The built-in file and the listed dependencies have to be in the library before the
            // templates are loaded, since templates may refer to them.
            library.UseBuiltIn(File.ReadAllBytes(Path.Combine(SourceFolder.BuiltContent, ContentBuild.BuiltInFile)));
            foreach (var other in bundle.dependencies) library.Load(files[other]);
            foreach (var path in paths) Assert.NotNull(loaded.Load<SceneObject>(path));
            templates += paths.Count;
        }
        // Without this the test would also pass if no template were found at all.
        Assert.True(templates > 100);
    }

    /// <summary>
    /// A loop continues with its first sample. If the difference were larger than all those around it, it would click.
    /// </summary>
    [Fact]
    public void No_music_is_clipped_or_clicks_where_it_repeats()
    {
        // 10^(-1/20) is about 0.89125, and 0.89125 × 32768 gives 29204.5, rounded up.
        const int Highest = 29205;    // -1 dB
        // Counted in single values. Left and right alternate, so this covers 2205 samples of each
        // channel at either end.
        const int Around = 4410;
        using var played = new PlayedGame();
        int loops = 0;
        foreach (var file in Directory.GetFiles(SourceFolder.BuiltContent, "*.bytes", SearchOption.AllDirectories))
        {
            var bundle = new AssetLibrary().Load(Decipher(File.ReadAllBytes(file)));
            foreach (var path in bundle.Paths.Where(static path => path.StartsWith("BGM/bgm_1")))
            {
                var samples = bundle.Load<AudioClip>(path)!.Samples;
                Assert.InRange(samples.ToArray().Max(), 0, Highest);
                // The loudest step near the start or the end is the measure: a jump at the seam
                // that is no larger than this doesn't stand out.
                int around = Math.Max(LargestStep(samples[..Around]), LargestStep(samples[^Around..]));
                // The last and the first stereo sample are put side by side, so the only steps
                // measured are those across the seam. If a clip ends with (100, -50) and starts
                // with (130, -60), the steps are 30 and 10, and the larger one, 30, is compared.
                Assert.True(LargestStep([.. samples[^2..], .. samples[..2]]) <= around, path);
                loops++;
            }
        }
        // The lower limit makes sure that the loop above has really found music to check.
        Assert.InRange(loops, 15, 100);
    }

    /// <summary>
    /// Compares values two apart, because neighbours belong to different channels. With fewer than
    /// three values there is nothing to compare and the result is 0.
    /// </summary>
    static int LargestStep(ReadOnlySpan<short> stereo)
    {
        int largest = 0;
        for (int i = 2; i < stereo.Length; i++) largest = Math.Max(largest, Math.Abs(stereo[i] - stereo[i - 2]));
        return largest;
    }

    /// <summary>All paths, with and without their extension.</summary>
    static HashSet<string> FilesOfPack()
    {
        var library = new AssetLibrary();
        var bundles = Directory.EnumerateFiles(SourceFolder.BuiltContent, "*.bytes", SearchOption.AllDirectories);
        var paths = bundles.SelectMany(file => library.Load(Decipher(File.ReadAllBytes(file))).Paths);
        // For "a/b.png" the set also gets "a/b". A path without an extension comes out twice and
        // is kept once.
        return [.. paths.SelectMany(path => new[] { path, Path.ChangeExtension(path, null) })];
    }

    /// <summary>
    /// Looks at the first byte, so the array must not be empty. A bundle that starts with 'K' is
    /// returned as the same array, not as a copy.
    /// </summary>
    static byte[] Decipher(byte[] bundle) =>
        bundle[0] == 'K' ? bundle : new cLightCoder(ClientSettings.BundleKey).DecryptEx(bundle);

    /// <summary>
    /// Whether a text in the code is a complete path: no format and no beginning of a path. Only built-in files are
    /// named without an extension.
    /// </summary>
    static bool IsWhole(string path) =>
        !path.Contains('{')
            && (Path.HasExtension(path) || path.StartsWith("Data/Filter/", StringComparison.Ordinal)
                || path.StartsWith("OnMemoryData/", StringComparison.Ordinal));

    /// <summary>
    /// Reads the string literals straight from the metadata of the assembly that contains
    /// AssetPath, so a path is found even if no test ever runs the code that uses it. Pieces of
    /// interpolated strings turn up here as well, for example "BackGround/MenuBack_", and IsWhole
    /// sorts them out.
    /// </summary>
    static IEnumerable<string> TextsInCode()
    {
        using var file = new PEReader(File.OpenRead(typeof(AssetPath).Assembly.Location));
        var code = file.GetMetadataReader();
        // Offset 0 of this heap holds the empty entry, so the first real text is at 1. The handle
        // is nil after the last one.
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = code.GetNextHandle(text))
            yield return code.GetUserString(text);
    }

    /// <summary>
    /// Goes through enum values and asks the client's own methods for the path of each, so a new
    /// value is checked without a change here. A None value is left out where it names no file. The
    /// summon points are listed by hand, so a new one has to be added.
    /// </summary>
    static IEnumerable<string> PathsOfKinds() =>
    [
        .. Enum.GetValues<eIconType>().Select(kind => kind.GetPrefabName()),
        .. Enum.GetValues<eIconParts>().Select(cIconParts.GetPrefabName),
        .. Enum.GetValues<FadeInOutMotion>().Select(MotionObjectExpand.GetPrefabPath),
        .. Enum.GetValues<eHomeStateData>().Where(state => state != eHomeStateData.None)
            .Select(cHomeStateDataExpand.GetHomeBackgroundState)
            .Select(state => $"BackGround/MenuBack_{state}/MenuBack_{state}.prefab"),
        .. Enum.GetValues<eCooperationPopupPrefabData>().Select(cCooperationPopupPrefabDataExpand.GetPrefabPath),
        .. ((eSummonPointType[])[eSummonPointType.Near, eSummonPointType.Far, eSummonPointType.All])
            .Select(place => place.GetIconPath()),
        .. Enum.GetValues<eBgm>().Where(music => music != eBgm.None)
            .Select(music => eSoundPlayerType.Bgm.GetSoundPath(music.GetBGMId())),
        .. Enum.GetValues<ExtraDefine.Se>().Select(sound => eSoundPlayerType.Se.GetSoundPath((int)sound)),
    ];

    /// <summary>
    /// Collects the pictures and models of player units, their costumes and the support units.
    /// Voice folders are added for the units alone, one for each voice type except None.
    /// </summary>
    static IEnumerable<string> PathsOfCharacters()
    {
        var data = GameDataFactory.Instance;
        var units = data.UnitCards.Select(card => data.CreatePlayerData(card.id)!).ToList();
        var costumes = MasterData.Table<cUnitSkinTable>(MasterDataTables.FILE_NAME_UNIT_SKIN_DATA).table
            .Select(row => cIconKeysDataUnitSkin.GetPlayerData(row.unit_card_id, row.skin_id)!);
        var supportUnits = data.Tables.BomDataTable.table.Select(row => data.CreateBomData(row.summonIndex)!);
        return
        [
            .. units.Concat<CharacterDataBase>(costumes).Concat(supportUnits).SelectMany(PathsOf),
            .. units.SelectMany(unit => Enum.GetValues<eVoiceType>().Where(voice => voice != eVoiceType.None)
                .Select(voice =>
                    cCharacterResourcePath.GetVoiceFolderPath(unit.ResourceId, (int)unit.SdCharaDrawIllust, voice))),
        ];
    }

    static IEnumerable<string> PathsOf(CharacterDataBase character) =>
    [
        cCharacterResourcePath.GetGraspPath(character.ResourceId, (int)character.IconDrawIllust),
        cCharacterResourcePath.GetCutinPath(character.ResourceId, (int)character.IconDrawIllust),
        cCharacterResourcePath.GetSDPrefabPath(character.ResourceId, (int)character.SdCharaDrawIllust),
        cCharacterResourcePath.GetPosePath(character.ResourceId, (int)character.PictureDrawIllust),
        .. ((eIconType[])[eIconType.Player, eIconType.PictureUnit, eIconType.PlayerBom])
            .SelectMany(kind => PathsOf(new cIconKeysDataUnit(kind, character, character.Id))),
    ];

    /// <summary>
    /// Asks the wallet manager for the icon of each wallet, item and equipment row. OfType drops
    /// the rows for which it returns null.
    /// </summary>
    static IEnumerable<string> PathsOfGoods()
    {
        var wallets = cWalletManager.Instance;
        var goods = MasterData.Table<cWalletTemplateTable>(MasterDataTables.FILE_NAME_WALLET_TEMPLATE).table.Select(
            row => wallets.CreateIconData(row.category, row.name))
            .Concat(MasterData.Table<cItemTemplateTable>(
                MasterDataTables.FILE_NAME_ITEM_TEMPLATE).table.Select(row => wallets.CreateIconData(row.item_id)))
            .Concat(MasterData.Table<cEquipmentTable>(
                MasterDataTables.FILE_NAME_EQUIPMENT_FILE).table.Select(row => wallets.CreateIconData(row.item_id)));
        return goods.OfType<cIconKeysData>().SelectMany(PathsOf);
    }

    /// <summary>
    /// Range(0, 101) yields 0 to 100, so both ends of the percentage are covered. Effect rows with
    /// an empty name have no prefab and are left out before a path is built from them.
    /// </summary>
    static IEnumerable<string> PathsOfRows() =>
    [
        .. Enumerable.Range(0, 101)
            .Select(percent => BundleStock.Instance.Library.LoadBuiltIn<oQuestProbability>(
                "Data/QuestProbability")!.GetProbabilityImagePath(percent, isFirst: true)),
        .. MasterData.Table<cBannerDataTable>(MasterDataTables.FILE_NAME_BANNER).table.Select(row => row.imagePath),
        .. MasterData.Table<cEffectDataTable>(MasterDataTables.FILE_NAME_EFFECT).table.Where(
            row => row.effect != "").Select(row => eGeneralGameObjectType.EffectObject.GetPrefabPath(row.effect)),
    ];

    /// <summary>
    /// Parts that an icon lacks become empty texts, which the test drops before it reports missing
    /// files.
    /// </summary>
    static IEnumerable<string> PathsOf(cIconKeysData icon) =>
        [icon.BackPath ?? "", icon.IconPath ?? "", icon.FramePath ?? "", icon.EffectPath ?? ""];
}
