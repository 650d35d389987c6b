/*
 * Fills the list once, on the first frame, with one copy of the template row for each attached
 * ability that the player possesses.
 */
using kvo.client;
using kvo.client.player;
using kvo.engine.scene;

namespace kvo.app.gallery;

/// <summary>Fills a chest with what the player owns.</summary>
sealed class AbilityShow : Component
{
    [Template] SceneObject m_list = null!;
    [Template] AttachAbilityContent m_row = null!;

    protected override void OnFirstFrame()
    {
        var owned = AbilityDataBase.Instance;
        // OfType drops the nulls, so an id without data gets no row.
        foreach (var ability in owned.GetPossessAttachAbilityIds().Select(owned.GetAttachAbilityData)
            .OfType<kvo.database.cAttachAbilityData>())
        {
            var row = m_row.Object.Copy(m_list);
            // Switched on explicitly, so the copy shows even if the template is inactive.
            row.IsActive = true;
            var rarity = GameDataFactory.Instance.GearRarityTable[ability.rarity];
            row.Get<AttachAbilityContent>()!.Setup(ability, owned.GetPossessCount(ability.id),
                owned.GetUseCount(ability.id), backImagePath: rarity.GetSubSkillBackPath());
        }
    }
}
