/*
 * Hands the first of the player's unit ids to the view once, on the first frame; without units,
 * First throws.
 */
using kvo.client.player;
using kvo.engine.scene;

namespace kvo.app.gallery;

/// <summary>Tells everything about the player's first unit.</summary>
sealed class NightShow : Component
{
    const int FigureOrder = 1300;

    [Template] cUnitParamView m_unit = null!;

    protected override void OnFirstFrame() =>
        m_unit.Setup(UserData.Instance.GetAllPossUnitInvIds().First(), FigureOrder);
}
