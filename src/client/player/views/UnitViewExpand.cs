using System.Globalization;

namespace kvo.client.player;

/// <summary>What views of units share: a template needn't have all of their labels.</summary>
static class UnitViewExpand
{
    const int Nobody = -1;

    extension(Component view)
    {
        /// <summary>Shows a view exactly when it is to show somebody.</summary>
        /// <returns>The player's unit, if there is one with that number.</returns>
        public PlayerData? TakeUnit(int unitIndex)
        {
            if (!Life.IsAlive(view)) return null;

            view.Object.IsActive = unitIndex != Nobody;
            return unitIndex == Nobody ? null : GameDataFactory.Instance.CreatePossUnitFromInvId(unitIndex);
        }
    }

    extension(TextLabel? label)
    {
        public void Write(string text)
        {
            if (label != null) label.Text = text;
        }

        public void Write(long number) => label.Write(number.ToString(CultureInfo.InvariantCulture));
    }
}
