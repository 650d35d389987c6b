/*
 * Sends the requests that read and change units, boms, skins, equipment, decks and lent units.
 * Requests that load or strengthen something convert the reply into client types in the result,
 * while many plain changes pass no filler and report just success or failure. Skill and sub skill
 * positions count from 0 in the client and from 1 in the requests, so the methods that take an
 * index add one. UnitDeckSection links GetDeck and UpdateTeam with the quest requests, which name
 * a deck by the same section. SlotTexts and ToOrders translate client data into the form the
 * requests carry.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Units, support units, their abilities and costumes, and decks.</summary>
public sealed partial class ServerAccessManager
{
    /// <summary>The name under which the server stores decks.</summary>
    public static readonly string UnitDeckSection = "unit_deck";

    public Routine? GetUnits(Action<GetUnitsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetUnitAllRequest(0), onSuccess, onError, static (result, data) =>
            result.units = [.. Needed(data.units).Select(static unit => new ServerData.PlayerUnit(unit))]);

    /// <summary>
    /// Boms are held as PlayerUnit, the same type as units, but in their own list, so the two must
    /// not be mixed up by type.
    /// </summary>
    public Routine? GetBoms(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetBomAllRequest(0), onSuccess, onError, static (result, data) =>
            result.bom = [.. Needed(data.boms).Select(static bom => new ServerData.PlayerUnit(bom))]);

    public Routine? GetSkinAll(Action<GetSkinAllResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSkinAllRequest(0), onSuccess, onError,
            static (result, data) => result.skins = Needed(data.skins));

    /// <summary>Raises a unit's level with items of the wallet. Other materials are left out.</summary>
    public Routine? ReinforceUnit(int instanceId, IEnumerable<UnitCommonDataManager.MaterialData> materials,
        Action<ReinforceUnitResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoEnhanceUnitRequest(instanceId, ToOrders(materials)), onSuccess, onError,
            static (result, data) => result.enforceUnit = new(Needed(data.unit)));

    /// <summary>
    /// The slotNo is sent as it is, without the added one that skillIndex gets in EquipExSkill.
    /// </summary>
    public Routine? ReinforceExSkill(int instanceId, int slotNo, Action<ReinforceUnitResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEnhanceUnitExSkillRequest(instanceId, slotNo), onSuccess, onError,
            static (result, data) => result.enforceUnit = new(Needed(data.unit)));

    /// <summary>
    /// The index counts from 0 and the request from 1, so index 0 is sent as 1. The word "primary"
    /// is all that separates this request from the one for a rental unit.
    /// </summary>
    public Routine? EquipExSkill(int instanceId, int skillIndex, Action<EquipExSkillResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEquipExSkillRequest(instanceId, skillIndex + 1, "primary"), onSuccess, onError);

    public Routine? EquipRentalUnitExSkill(int instanceId, int skillIndex, Action<EquipExSkillResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEquipExSkillRequest(instanceId, skillIndex + 1, "rental"), onSuccess, onError);

    public Routine? ClassChange(int instanceId, Action<ClassChangeResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoUpgradeUnitRequest(instanceId), onSuccess, onError,
            static (result, data) => result.rankUpUnit = new(Needed(data.unit)));

    /// <summary>
    /// The slots are sent with the caller's numbers, with no shift as for sub skills.
    /// </summary>
    public Routine? UpdateAwakingAbility(int instanceId, IEnumerable<int> slots,
        Action<UpdateAwakingAbilityResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoAwakeningUnitRequest(instanceId, [.. slots]), onSuccess, onError);

    /// <summary>
    /// Slot index 0 with sub skill 12 is sent as slot 1 and "skill.attachable.12".
    /// </summary>
    public Routine? AttachSubSkill(int instanceId, int slotIndex, int subSkillId,
        Action<UpdateSubSkillResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoAttachSkillRequest(instanceId, slotIndex + 1,
            $"skill.attachable.{subSkillId}"), onSuccess, onError);

    /// <summary>
    /// The shift by one must stay the same as in AttachSubSkill, or the sub skill of a neighbouring
    /// slot would be addressed.
    /// </summary>
    public Routine? DetachSubSkill(int instanceId, int slotIndex, Action<UpdateSubSkillResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoDetachSkillRequest(instanceId, slotIndex + 1), onSuccess, onError);

    /// <summary>
    /// Equipment slots are sent by name, not by number, so the index has to be one that
    /// EquipmentManager.GetSlotName knows. The request takes an array, here with a single slot.
    /// </summary>
    public Routine? SetEquipment(int instanceId, int slotIndex, int equipmentId, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEquipGearRequest(instanceId,
            [new GearSlot(EquipmentManager.GetSlotName(slotIndex), equipmentId)]), onSuccess, onError);

    /// <summary>Puts a costume on. The player must have a unit of that card.</summary>
    public Routine? EquipSkin(int unitId, int skinId, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEquipSkinRequest(UserData.Instance.GetUnitIdToInvId(unitId), skinId), onSuccess, onError);

    /// <summary>
    /// Locks and unlocks travel in one request. Neither sequence may be null, so pass an empty one
    /// where nothing changes.
    /// </summary>
    public Routine? UpdateUnitLock(IEnumerable<int> lockIds, IEnumerable<int> unlockIds,
        Action<UpdateUnitLockResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoProtectUnitRequest([.. lockIds], [.. unlockIds]), onSuccess, onError);

    /// <summary>
    /// This reply carries its data in boms, that of ReinforceBomPassiveSkill in bom. Both end up in
    /// enforceBom.
    /// </summary>
    public Routine? ReinforceBomExSkill(int instanceId, Action<ReinforceBomResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEnhanceBomRequest(instanceId), onSuccess, onError,
            static (result, data) => result.enforceBom = new(Needed(data.boms)));

    public Routine? ReinforceBomPassiveSkill(int instanceId, Action<ReinforceBomResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoEnhanceBomPassiveSkillRequest(instanceId), onSuccess, onError,
            static (result, data) => result.enforceBom = new(Needed(data.bom)));

    public Routine? GetDeck(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetCompositionListBySectionRequest(UnitDeckSection), onSuccess, onError, static (result, data) =>
            result.teams = [.. Needed(data.compositions).Select(static deck => new PlayerTeam(deck))]);

    /// <summary>
    /// Sends the complete deck with its name and all filled places, not just what changed.
    /// </summary>
    public Routine? UpdateTeam(DeckData deck, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoUpdateCompositionRequest(
            new Composition(UnitDeckSection, deck.DeckNum, deck.DeckName, SlotTexts(deck))), onSuccess, onError);

    public Routine? GetLendUnits(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialRentalUnitsRequest(0), onSuccess, onError, static (result, data) =>
        {
            var slots = Needed(data.rental_units);
            // Each text is read as a unit, and a place without one becomes 0 and is not dropped,
            // so the position is kept: units 11 and 7 in the first and third place give 11, 0, 7.
            // UpdateLendUnits takes its ids in the same form.
            result.lendUnits =
                [.. new[] { slots.s1, slots.s2,
                slots.s3 }.Select(static text => ServerResponseExtension.ReadUnit(text)?.instance_id ?? 0)];
        });

    /// <summary>Sets the three units that other players may borrow, with 0 for an empty place.</summary>
    public Routine? UpdateLendUnits(IReadOnlyList<int> ids, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoUpdateSocialRentalUnitsRequest(
            new UpdateSocialRentalUnitsRequestRentalUnits(ids[0], ids[1], ids[2])), onSuccess, onError,
            result => result.lendUnits = [.. ids]);

    /// <summary>
    /// A material counts only if its Item is a cIconKeysDataWallet; a null Item fails the cast in
    /// the same way. The array can thus be shorter than the input, or empty.
    /// </summary>
    internal static ResourceOrder[] ToOrders(IEnumerable<UnitCommonDataManager.MaterialData> materials) =>
        [.. from material in materials
            let item = material.Item as cIconKeysDataWallet
            where item != null
            select new ResourceOrder(item.WalletData.Rid, (int)material.Num)];

    /// <summary>A deck in the server's format. Its places are numbered without the empty ones.</summary>
    internal static string[] SlotTexts(DeckData deck)
    {
        // The filter has to run before the numbering. Slots 11, 0, 7 give "0:11" and "1:7";
        // numbering first would give "2:7" for the last.
        var texts = deck.GetSlots().Where(static id => id > 0).Select(static (id, place) => $"{place}:{id}");
        // The bom has the fixed place B0 after the units, so it does not shift their numbers. With
        // bom 5 the example ends in "B0:5", and with an id of 0 or less the entry is left out.
        return deck.GetBom() > 0 ? [.. texts, $"B0:{deck.GetBom()}"] : [.. texts];
    }
}
