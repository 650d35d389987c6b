namespace kvo.client.player;

/// <summary>Helpers for views of units.</summary>
static class UnitViewExpand
{
    const int Nobody = -1;

    extension(Component view)
    {
        /// <summary>Shows the view if there is a unit to show, and hides it otherwise.</summary>
        /// <returns>The player's unit with that number; null if there is none.</returns>
        public PlayerData? TakeUnit(int unitIndex)
        {
            if (!Life.IsAlive(view)) return null;

            view.Object.IsActive = unitIndex != Nobody;
            return unitIndex == Nobody ? null : GameDataFactory.Instance.CreatePossUnitFromInvId(unitIndex);
        }
    }
}
