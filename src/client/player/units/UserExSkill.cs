namespace kvo.client.player;

/// <summary>The skills that the player's units can use, and the keys that unlock further ones.</summary>
public sealed class UserExSkill(UserData userData)
{
    public bool CanChangeExSkill(int unitInvId) => CountUsable(unitInvId) > 1;

    public int CountUsable(int unitInvId) =>
        userData.GetPossUnitFromInvId(unitInvId)?.Skills.Count(static skill => skill.Unlocked) ?? 0;

    /// <summary>The next skill that can be used, or the present one when there is no other.</summary>
    public int GetNextExSkillIndex(int unitInvId)
    {
        if (userData.GetPossUnitFromInvId(unitInvId) is not { } unit) return 0;

        int next = unit.ActiveSkillIndex;
        do next = (next + 1) % unit.Skills.Length;
        while (next != unit.ActiveSkillIndex && !unit.Skills[next].Unlocked);
        return next;
    }

    /// <summary>The description of one of the unit's skills; null when its card has no such skill.</summary>
    /// <param name="unitInvId">The number of the player's unit.</param>
    public UserExSkillData? GetUserExSkillData(int skillIndex, PlayerData playerData, int unitInvId)
    {
        int id = GameDataFactory.Instance.GetUnitCard(playerData.Id,
            eBattleObjectType.Player)?.SkillIds.ElementAtOrDefault(skillIndex) ?? 0;
        if (playerData.Tables.Skills.CreateSkill(id, playerData) is not { } skill) return null;

        var held = userData.GetPossUnitFromInvId(unitInvId)?.Skills[skillIndex]
            ?? new SkillBasisData(level: 1, unlocked: false);
        skill.EmulateSkill(held.Level);
        return new UserExSkillData(id, held.Level, playerData.Tables.Skills.GetMaxLevel(skill.GetRecipeId()),
            skill.FirstCoolTime(playerData),
            skill.CoolTime, held.Unlocked, skill.GetName(), skill.GetText(playerData.RarityData));
    }

    // Keys

    /// <summary>Reads the id of a key: "item.exskill_key.1234-2" unlocks the second skill of card 1234.</summary>
    public static (int UnitId, int SlotNumber)? GetUnitIdAndSlotNumberFromExSkillKeyItemName(string itemName)
    {
        if (!cWalletManager.IsExSkillKeyItemName(itemName)) return null;

        string key = itemName[cWalletManager.ExSkillKeyItem.Length..];
        int dash = key.LastIndexOf('-');
        return dash >= 0 && int.TryParse(key[..dash], out int unitId)
            && int.TryParse(key[(dash + 1)..], out int slotNumber) ? (unitId, slotNumber) : null;
    }

    public bool HasUnitOfExSkillKeyItem(string itemName) =>
        GetUnitIdAndSlotNumberFromExSkillKeyItemName(itemName) is { } key
            && userData.GetPossUnitFromCardId(key.UnitId) != null;

    /// <summary>
    /// Whether a key is still useful, because its skill is locked or the player doesn't have the unit yet.
    /// </summary>
    public bool IsAvailableExSkillKeyItem(string itemName)
    {
        if (GetUnitIdAndSlotNumberFromExSkillKeyItemName(itemName) is not { } key) return false;

        return userData.GetPossUnitFromCardId(key.UnitId) is not { } unit
            || unit.Skills.ElementAtOrDefault(key.SlotNumber - 1) is { Unlocked: false };
    }
}
