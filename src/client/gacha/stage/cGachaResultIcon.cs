/*
 * Fills a lantern with three effect prefabs chosen by the unit's rarity: DoSetup starts their
 * loads, and PlayEvent plays the timeline when the result page reaches this icon.
 */
namespace kvo.client.gacha;

/// <summary>A unit of the draw, as a lantern. Its light shows the rarity.</summary>
public sealed class cGachaResultIcon : cIconBase
{
    static readonly string[] Effects = ["BgColor", "BgParticle", "Icon"];

    /// <summary>The lantern around the icon.</summary>
    [Template] SceneObject m_effects = null!;
    [Template] TimelinePlayer m_timeline = null!;

    public void PlayEvent() => m_timeline.Play();

    protected override void DoSetup()
    {
        // Data that isn't a unit, such as an item, gets the lantern of rarity R.
        var rarity = (Data as cIconKeysDataUnit)?.UnitData.RarityData
            ?? GameDataFactory.Instance.GetRarity(CharacterType.RarityType.R);
        foreach (string effect in Effects)
            GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
                $"Motion/Gacha_D/Gacha_D_{rarity.idName}_{effect}.prefab", template =>
            {
                // Nothing waits for the load, so the icon may be gone when it ends.
                if (template == null || !IsAlive) return;

                var made = template.Copy(m_effects);
                made.IsActive = true;
                made.SiblingIndex = 0;
            });
    }
}
