namespace kvo.client.player;

/// <summary>A way to draw as it is now, at the player's present step.</summary>
public static class GachaExtensions
{
    extension(cGachaEnclosureData enclosure)
    {
        public string CostType => Either(enclosure.Step?.cost_type, enclosure.cost_type);
        public string CostName => Either(enclosure.Step?.cost_name, enclosure.cost_name);
        public int CostNum => enclosure.Step is { cost_num: not -1 and var cost } ? cost : enclosure.cost_num;
        public string PrizeTableId => Either(enclosure.Step?.prize_table_id, enclosure.prize_table_id);
        public string AltPrizeTableId => Either(enclosure.Step?.alt_prize_table_id, enclosure.alt_prize_table_id);
        public string ExPrizeGroupId => Either(enclosure.Step?.ex_prize_group_id, enclosure.ex_prize_group_id);

        /// <summary>A step without its own button uses the usual one, not the banner's.</summary>
        public string ButtonResources =>
            enclosure.Step is { } step ? step.button_resources : enclosure.button_resources;
        public string GetButtonPath() =>
            $"GachaEnclosure/Common/{Either(enclosure.ButtonResources, "Normal")}Button.prefab";

        public bool IsInTerm => ClientTime.IsInTerm(enclosure.start_at, enclosure.end_at);

        /// <summary>
        /// How many prizes the button offers: as many as the player can pay for, up to the highest number.
        /// </summary>
        public long CalcMaxDrawable()
        {
            if (enclosure.max_batch < 2) return enclosure.draw;

            long batches = enclosure.CostNum == 0
                ? 0 : cWalletManager.Instance.GetValue(enclosure.CostType, enclosure.CostName) / enclosure.CostNum;
            return enclosure.draw * Math.Min(batches, enclosure.max_batch);
        }

        cGachaStepupData? Step =>
            enclosure.IsStepupGacha ? GachaDataBase.Instance.FindCurrentStepData(enclosure.id) : null;
    }

    static string Either(string? first, string second) => string.IsNullOrEmpty(first) ? second : first;
}
