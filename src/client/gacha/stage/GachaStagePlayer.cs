using System.Collections;
using RarityType = kvo.database.CharacterType.RarityType;

namespace kvo.client.gacha;

/// <summary>
/// The animation between a draw and its units. Its lights hint at their rarities. It ends by itself, or when the
/// player skips it, and calls back once.
/// </summary>
public sealed class GachaStagePlayer : Component
{
    const string TemplatePath = "UI/Gacha/Gacha_Stage.prefab";

    /// <summary>How many of a hundred draws with a single SSR unit hide it until late.</summary>
    const int LateShare = 20;

    /// <summary>The place in the middle, for a single unit.</summary>
    const int MiddleSlot = 2;

    [Template] TimelinePlayer m_playable = null!;
    [Template] SceneObject[] m_CharaNodeList = [];

    /// <summary>The figures that light the lantern, each with the flame of one hint.</summary>
    [Template] SceneObject[] m_weapons = [];

    /// <summary>The lights of the lantern. Their names are the last parts of the animations' names.</summary>
    [Template] SceneObject[] m_performances = [];
    [Template] SkeletonView[] m_cheering = [];
    [Template] SceneObject m_NormalPrefab = null!;
    [Template] SceneObject m_GoldPrefab = null!;
    [Template] SceneObject m_RainbowPrefab = null!;

    public Action? OnEndAction { get; set; }

    /// <param name="parentPage">The page behind the animation. Its back button skips the animation.</param>
    public static void StartGacha(IReadOnlyList<RarityType> rarities, Action endFunc, SceneObject root, bool isPickup,
        WindowPage parentPage, float wait) =>
        CanvasManager.Instance.StartRoutine(Load(rarities, endFunc, root, isPickup, parentPage, wait));

    /// <summary>Begins the animation that suits the units.</summary>
    public void Play(IReadOnlyList<RarityType> rarities, Action onEnd, bool isPickup)
    {
        OnEndAction = onEnd;
        string performance = ChoosePerformance(rarities, Random.Shared.Next(100));
        string lights = performance[(performance.IndexOf('_') + 1)..];
        foreach (var light in m_performances) light.IsActive = light.Name == lights;
        string weapon = ChooseWeapon(rarities, isPickup);
        foreach (var figure in m_weapons) figure.IsActive = figure.Name == weapon;
        for (int i = 0; i < Math.Min(rarities.Count, m_CharaNodeList.Length); i++)
        {
            var slot = m_CharaNodeList[rarities.Count == 1 ? MiddleSlot : i];
            slot.IsActive = true;
            var rider = RiderOf(rarities[i]).Copy(slot.Find("Ride/Node")!);
            rider.IsActive = true;
        }
        m_playable.Stopped += _ => Skip();
        m_playable.Play();
    }

    public void Skip()
    {
        var end = OnEndAction;
        OnEndAction = null;
        if (end == null) return;

        Object.Destroy();
        end();
    }

    // Called by the timeline.

    public void Run() => Move("walk");
    public void Light() => Move("attack");
    public void Cheer() => Move("win");

    /// <param name="chance">A random number from 0 to 99.</param>
    internal static string ChoosePerformance(IReadOnlyList<RarityType> rarities, int chance)
    {
        string lights = rarities.Count(static rarity => rarity == RarityType.SSR) switch
        {
            0 => rarities.Contains(RarityType.SR) ? "Gold" : "Normal",
            1 when chance < LateShare => "Rainbow_Yellow",
            _ => "Rainbow",
        };
        return $"{(rarities.Count == 1 ? "1" : "All")}_{lights}";
    }

    internal static string ChooseWeapon(IReadOnlyList<RarityType> rarities, bool isPickup) =>
        isPickup ? "Weapon_B_r" : rarities.Contains(RarityType.SR) ? "Weapon_A_g" : "Weapon_A_n";

    static IEnumerator Load(IReadOnlyList<RarityType> rarities, Action endFunc, SceneObject root, bool isPickup,
        WindowPage parentPage, float wait)
    {
        GachaStagePlayer? stage = null;
        // A draw with a ticket begins below other pages. A window that they opened now would lie behind the stage, and
        // hold up the result.
        CanvasCoverManager.Instance.SetInputCover(true);
        try
        {
            if (wait > 0f) yield return Wait.Seconds(wait);

            yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(TemplatePath, template =>
                stage = Life.IsAlive(parentPage) ? template?.Copy(root).Get<GachaStagePlayer>() : null);
        }
        finally { CanvasCoverManager.Instance.SetInputCover(false); }
        if (stage == null)
        {
            // The player has got the units in any case, but the page may be gone.
            if (Life.IsAlive(parentPage)) endFunc();
            yield break;
        }
        stage.Object.IsActive = true;
        stage.Play(rarities, endFunc, isPickup);
        parentPage.SetBackAction(() =>
        {
            stage.Skip();
            return true;
        });
    }

    SceneObject RiderOf(RarityType rarity) => rarity switch
    {
        RarityType.SSR => m_RainbowPrefab,
        RarityType.SR => m_GoldPrefab,
        _ => m_NormalPrefab,
    };

    void Move(string motion)
    {
        foreach (var figure in m_cheering)
            if (figure.IsEffective) figure.SetMotion(motion, isLoop: motion != "attack");
    }
}
