using kvo.api;
using kvo.database;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>
/// Gives things to the player: into the wallet, to the units, or into the present box when there is no room.
/// </summary>
public sealed class Delivery(Call call)
{
    const int KeptOpened = 200;
    const string NoRoom = "持ちきれなかったぶんです";
    static readonly TimeSpan PresentsWait = TimeSpan.FromDays(90);

    public ResourceDeliverResult[] Give(IEnumerable<cReward> rewards) =>
        [.. rewards.Select(reward => Give(reward.Id(), checked((int)reward.Count)))];

    public ResourceDeliverResult Give(string rid, int count) => rid.Split('.') switch
    {
        ["unit", var card] => GiveEach(rid, count, () => GiveUnit(int.Parse(card)).Instead),
        ["bom", var card] => GiveEach(rid, count, () => GiveSupportUnit(int.Parse(card))),
        ["wallet", "instant", "stamina"] => GiveStamina(count),
        ["wallet", "instant", "pexp"] => GiveExperience(count),
        ["item", "unit_skin", var skin] => GiveSkin(rid, skin),
        ["item", "exskill_key", ..] => GiveKey(rid, count),
        _ => GiveCounted(rid, count),
    };

    /// <summary>
    /// Gives a unit. The player can have each unit only once: another copy awakens it and brings some items.
    /// </summary>
    public (PlayerUnit Unit, ResourceDeliverResult[] Instead) GiveUnit(int card)
    {
        if (call.Units.OfCard(card) is not { } known)
        {
            var added = call.Units.Add(card);
            UseKeys(added);
            return (added, []);
        }

        if (known.upa!.all_pt < call.Units.AwakeningCap) call.Player.Units.Change(known.instance_id).upa!.all_pt++;
        return (known, GiveSeeds(call.Data.UnitCards[card]));
    }

    /// <summary>
    /// Puts things into the present box. A present with more than the player can have could never be received, so they
    /// may come in several.
    /// </summary>
    public void Post(string rid, int count, string message = "", params string[] tags)
    {
        for (int left = count, most = call.Purse.MostOf(rid); left > 0; left -= most)
            call.Player.Presents.Put(new Present
            {
                No = call.Player.Record.Change().NextPresent++,
                Message = message,
                Rid = rid,
                Count = Math.Min(left, most),
                Tags = tags,
                ReceivedAt = call.Now,
                ExpiresAt = call.Now + (long)PresentsWait.TotalSeconds,
            });
    }

    public void Post(IEnumerable<cReward> rewards, string message = "", params string[] tags)
    {
        foreach (var reward in rewards) Post(reward.Id(), (int)reward.Count, message, tags);
    }

    /// <summary>
    /// Moves a present to the list of received ones. Old ones are deleted there, because the client loads the whole
    /// list before it shows anything.
    /// </summary>
    public void Archive(Present present)
    {
        call.Player.Presents.Remove(present.No);
        present.OpenedAt = call.Now;
        call.Player.OpenedPresents.Put(present);
        while (call.Player.OpenedPresents.Count > KeptOpened)
            call.Player.OpenedPresents.Remove(call.Player.OpenedPresents.First().No);
    }

    ResourceDeliverResult GiveCounted(string rid, int count)
    {
        int fits = Math.Min(count, call.Purse.Room(rid));
        if (fits > 0) call.Purse.Add(rid, fits);
        return Delivered(rid, count, rest: count - fits);
    }

    ResourceDeliverResult GiveStamina(int points)
    {
        int fits = Math.Clamp(points, 0, Math.Max(0, call.Stamina.Room));
        call.Stamina.Add(fits);
        return Delivered("wallet.instant.stamina", points, rest: points - fits);
    }

    ResourceDeliverResult GiveExperience(int points)
    {
        call.Rank.Gain(points);
        return Delivered("wallet.instant.pexp", points);
    }

    /// <summary>Gives things that have to be given one by one, such as several copies of a unit.</summary>
    ResourceDeliverResult GiveEach(string rid, int count, Func<ResourceDeliverResult[]> give)
    {
        var result = Delivered(rid, count);
        result.derived = [.. Enumerable.Range(0, count).SelectMany(_ => give())];
        return result;
    }

    ResourceDeliverResult[] GiveSupportUnit(int card)
    {
        if (call.Units.SupportUnitOfCard(card) is not null) return GiveSeeds(call.Data.SupportUnitCards[card]);

        call.Units.AddSupportUnit(card);
        return [];
    }

    ResourceDeliverResult[] GiveSeeds(cUnitCard card)
    {
        int seeds = (int)call.Data.Rarities[card.rarityId].unitPoint;
        return seeds == 0 ? [] : [Give(Resources.Seeds, seeds)];
    }

    ResourceDeliverResult GiveSkin(string rid, string cardAndSkin)
    {
        int[] numbers = [.. cardAndSkin.Split('_').Select(int.Parse)];
        call.Player.Skins.Put(new OwnedSkin { Card = numbers[0], Skin = numbers[1] });
        if (call.Purse.Count(rid) == 0) call.Purse.Add(rid, 1);
        return Delivered(rid, 1);
    }

    /// <summary>Gives a skill key. It unlocks its skill at once, or is kept until the player has the unit.</summary>
    ResourceDeliverResult GiveKey(string rid, int count)
    {
        call.Purse.Add(rid, count);
        if (SkillKey.Parse(rid) is { } key && call.Units.OfCard(key.Card) is { } unit) UseKeys(unit);
        return Delivered(rid, count);
    }

    void UseKeys(PlayerUnit unit)
    {
        foreach (var item in call.Player.Items.Where(item => item.val > 0).ToList())
        {
            if (SkillKey.Parse(item.id!) is not { } key || key.Card != unit.card_id || (unit.flags & key.Flag) != 0)
                continue;

            call.Player.Units.Change(unit.instance_id).flags |= key.Flag;
            call.Purse.TryTake(item.id!, 1);
        }
    }

    ResourceDeliverResult Delivered(string rid, int count, int rest = 0)
    {
        if (rest > 0) Post(rid, rest, NoRoom);
        return new ResourceDeliverResult(rid, count, count - rest, rest, 0, [], null);
    }
}
