/*
 * Spends what the player has won on making units stronger, through the same server requests as the
 * game. Play calls Grow before it chooses each quest and again after each quest that units win
 * alone. Grow picks the team first, because feeding and abilities go by it, then makes one pass
 * over the units and the supporters. The steps keep no state of their own: they read the player's
 * data anew and ask the server only when the cost can be paid. MissingMaterials and TeamLevel
 * serve the choice of quests.
 */
using kvo.battle.tests;
using kvo.client;
using kvo.client.battle;
using kvo.client.net;
using kvo.client.player;
using kvo.client.ui;

namespace kvo.bench.month;

sealed partial class MonthPlayer
{
    const string Food = "unit_exp";

    /// <summary>More than any level.</summary>
    const int NotInTeam = 1000;

    /// <summary>The number of awakening abilities on each card.</summary>
    const int Awakenings = 5;

    /// <summary>More at once would often be lost at the highest level.</summary>
    const int MostJars = 5;

    /// <summary>
    /// Evaluated anew at each use, so it follows a change of the deck at once. An id of 0 marks an
    /// empty slot.
    /// </summary>
    static IEnumerable<int> Team => BattleTeam.SelectedDeck.GetSlots().Where(static id => id != 0);

    /// <summary>All units, those of the team first.</summary>
    static IEnumerable<int> Everybody => Team.Union(User.GetAllPossUnitData().Select(static unit => unit.InvId));

    /// <summary>
    /// An empty team counts as level 1, since an average of nothing would throw.
    /// </summary>
    static double TeamLevel => Team.Select(static id => GameDataFactory.Instance.CreatePossUnitFromInvId(id)!.Level)
        .DefaultIfEmpty(1).Average();

    void Grow()
    {
        GatherTeam();
        if (!habits.Raises) return;

        Feed();
        // The list is fixed before the loop, because the requests inside can change the data that
        // Everybody reads from.
        foreach (int id in Everybody.ToList())
        {
            Equip(id);
            ChangeClass(id);
            RaiseSkill(id);
            Awaken(id);
        }
        // Only the team gets abilities, so that units outside it don't use up the best ones.
        foreach (int id in Team.ToList()) PutOnAbilities(id);
        foreach (var supporter in User.GetAllPossBomData()) RaiseSupporter(supporter.InvId);
    }

    /// <summary>Chooses the team: units from the story first, then the strongest ones.</summary>
    void GatherTeam()
    {
        // Of several units with the same card id only the first is kept. Units missing from
        // SamplePlayer.Team share the place after its last one and are ordered by rarity, then
        // level, with a rarity worth ten levels: rarity 3 at level 25 scores 55 and beats rarity 2
        // at level 34 with 54.
        var factory = GameDataFactory.Instance;
        var team = User.GetAllPossUnitData().Select(unit => (unit.InvId, Data: factory.CreatePlayerData(unit, false)!))
            .DistinctBy(static unit => unit.Data.Id)
            .OrderBy(static unit => Array.IndexOf(SamplePlayer.Team, unit.Data.Id) is var place and >= 0
                ? place : SamplePlayer.Team.Length)
            .ThenByDescending(static unit => unit.Data.Rarity * 10 + unit.Data.Level).Take(habits.TeamSize)
            .Select(static unit => unit.InvId).ToArray();
        // The order counts too: the same units in other slots are still sent to the server.
        if (team.SequenceEqual(Team)) return;

        // Works on a copy, so the player's own deck changes only in the callback of the request.
        var deck = BattleTeam.SelectedDeck.Clone();
        deck.SetSlots(team);
        Ask(() => ServerAccessManager.Instance.UpdateTeam(deck,
            _ => User.GetFormationData().OverwriteDeckData(deck), null));
    }

    void Feed()
    {
        var wallet = cWalletManager.Instance;
        foreach (string name in wallet.GetWalletNames(Food))
        {
            // The hungriest unit is chosen again before each portion, as the last one may have
            // changed the order. With 12 jars of a kind, the portions are 5, 5 and 2. The loop
            // ends when no unit can grow or no jar is left, so it depends on each request using up
            // its jars.
            while (FindHungry() is { } hungry
                && Math.Min(wallet.GetPossessCount(Food, name), MostJars) is var count and > 0
                && wallet.CreateWallet(Food, name, count) is { } entry)
            {
                UnitCommonDataManager.MaterialData food =
                    new(new cIconKeysDataWallet(eIconType.ViewerItem, entry), count);
                Ask(() => ServerAccessManager.Instance.ReinforceUnit(hungry, [food], null, null));
            }
        }
    }

    /// <summary>
    /// The weakest unit of the team. When all of them have the highest level, the unit that lacks the fewest levels to
    /// its next story.
    /// </summary>
    static int? FindHungry() => Everybody.Select(static id => (Id: id, View: GameDataFactory.Instance
        .CreatePossUnitFromInvId(id)!)).Where(static unit => !unit.View.IsLevelMax)
        .OrderBy(static unit => Team.Contains(unit.Id) ? unit.View.Level : NotInTeam + LevelsToNextStory(unit.View))
        .Select(static unit => (int?)unit.Id).FirstOrDefault();

    /// <summary>
    /// Stories already reached give zero or less and are left out. At level 18 with stories at 10,
    /// 20 and 30 the result is 2, which FindHungry ranks as 1002, behind the whole team. Without a
    /// story to come it is 1000, so such units are fed last.
    /// </summary>
    static int LevelsToNextStory(PlayerData unit) =>
        StoryDataBase.Instance.GetUnitCardStory(unit.Id).Select(story => story.unlockLevel - unit.Level)
            .Where(static levels => levels > 0).DefaultIfEmpty(NotInTeam).Min();

    /// <summary>
    /// Fills each empty slot for which the player owns the right piece. A unit without a pattern
    /// has no slots to go through.
    /// </summary>
    void Equip(int id)
    {
        string[] pieces =
            GameDataFactory.Instance.CreatePossUnitFromInvId(id)!.GetTargetEquipmentPatterns()?.pattern ?? [];
        for (int slot = 0; slot < pieces.Length; slot++)
        {
            // A lambda captures the loop variable itself, so the copy keeps the slot fixed for the
            // request.
            int place = slot;
            if (!User.GetPossUnitFromInvId(id)!.IsEquippedSlot(slot)
                && EquipmentManager.Instance.CreateData(pieces[slot]) is { } piece
                && EquipmentManager.Instance.GetPossessCount(piece.ItemId) > 0)
                Ask(() => ServerAccessManager.Instance.SetEquipment(id, place, piece.Id, null, null));
        }
    }

    /// <summary>The materials for the equipment that the team still lacks.</summary>
    static HashSet<string> MissingMaterials() => [.. Team.SelectMany(static id =>
        (GameDataFactory.Instance.CreatePossUnitFromInvId(id)!.GetTargetEquipmentPatterns()?.pattern ?? [])
            .Where((_, slot) => !User.GetPossUnitFromInvId(id)!.IsEquippedSlot(slot)))
        .Select(static piece => EquipmentManager.Instance.CreateData(piece)?.SmeltingCost).OfType<string>()];

    void ChangeClass(int id)
    {
        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(id)!;
        // The cost is looked up for the rank after the present one. Without an entry for it the
        // class stays.
        if (unit.CanClassChange()
            && ClassChangeCostDataBase.Instance.GetData(unit.Rarity, unit.Rank + 1) is { } cost
            && cWalletManager.Instance.GetPossessCountByResourceId(cost.cost_resource) >= cost.cost_num)
            Ask(() => ServerAccessManager.Instance.ClassChange(id, null, null));
    }

    void RaiseSkill(int id)
    {
        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(id)!;
        // The recipe belongs to the present level, so a skill rises by at most one level each time
        // Grow runs.
        if (CanPay(unit.Tables.Skills.GetRecipe(unit.GetSkillRecipeId(), unit.SkillLevel)))
            Ask(() => ServerAccessManager.Instance.ReinforceExSkill(id, 1, null, null));
    }

    /// <summary>Awakens abilities in the order of the card, as far as points and fruits allow.</summary>
    void Awaken(int id)
    {
        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(id)!;
        // Buys at most one point per call. A price item that is null makes the comparison false,
        // so nothing is bought.
        if (!unit.IsMaxAwakePoint && !EventDataBase.Instance.IsEventGrowthTargetUnit(unit.Id)
            && GameDataFactory.Instance.GetUnitAwakeItem(unit) is { shop_id: var shop }
            && ShopDataBase.Instance.GetShopData().First(goods => goods.id == shop) is var fruit
            && fruit.GetPriceItem()?.GetPossNum() >= fruit.price)
            Ask(() => ServerAccessManager.Instance.ExchangeAwakePoint(shop, id, null, null));

        // Read only after the exchange, so that a point just bought can be spent below.
        var points = User.GetPossUnitFromInvId(id)!;
        // Takes one ability for each free point, lowest number first. With 1 and 2 awake and 2 of
        // 4 points used, it takes 3 and 4.
        int[] next = [.. Enumerable.Range(1, Awakenings).Except(points.AwakeAbilityIds)
            .Take(points.MaxAwakingCost - points.UseAwakingCost)];
        if (next.Length > 0) Ask(() => ServerAccessManager.Instance.UpdateAwakingAbility(id, next, null, null));
    }

    /// <summary>Puts the rarest abilities into the unit's free places.</summary>
    void PutOnAbilities(int id)
    {
        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(id)!;
        for (int slot = 0; slot < Math.Max(unit.InitialSubSkillSlotCount, unit.Rank); slot++)
        {
            int place = slot;
            // The unit and the owned abilities are read again for each slot, because the request
            // before may have used one up. If none fits, MaxBy returns null, the pattern doesn't
            // match and the slot stays free.
            if (User.GetPossUnitFromInvId(id)!.AttachAbilityIds[slot] == 0
                && AbilityDataBase.Instance.GetPossessAttachAbilityIds()
                    .Where(static ability => AbilityDataBase.Instance.GetPossessCount(ability) > 0)
                    .Select(AbilityDataBase.Instance.GetAttachAbilityData).Where(unit.CanAttachSubSkill)
                    .MaxBy(static ability => ability!.rarity) is { id: var best })
                Ask(() => ServerAccessManager.Instance.AttachSubSkill(id, place, best, null, null));
        }
    }

    void RaiseSupporter(int id)
    {
        var unit = GameDataFactory.Instance.CreatePossBomFromInvId(id)!;
        if (CanPay(unit.Tables.Skills.GetRecipe(unit.GetSkillRecipeId(), unit.SkillLevel)))
            Ask(() => ServerAccessManager.Instance.ReinforceBomExSkill(id, null, null));
    }

    /// <summary>
    /// False without a recipe, which callers rely on when there is nothing further to raise.
    /// Otherwise the player must own enough for each cost in it.
    /// </summary>
    static bool CanPay(RecipeSet? recipe) => recipe != null && recipe.recipe.All(static cost =>
        cWalletManager.Instance.GetPossessCountByResourceId(cost.recipe) >= cost.count);
}
