namespace kvo.battle;

/// <summary>
/// The checksum of stored battles. It covers only a few values: time, lights, points, random numbers, and everybody's
/// place and life. New fields in the rules don't change it, so old recordings can still be compared.
/// </summary>
public static class ShortHash
{
    public static ulong Of(GameSystem battle)
    {
        var hash = new StateHash();
        hash.Add("time", battle.GameTime);
        hash.Add("core", battle.CoreLife);
        hash.Add("points", battle.SortieCostManager.Point);
        hash.Add("random", battle.Random.State);
        Add(ref hash, battle.PlayerManager.GetBattleObjects());
        Add(ref hash, battle.EnemyManager.GetBattleObjects());
        Add(ref hash, battle.TokenManager.GetBattleObjects());
        return hash.Value;
    }

    static void Add<T>(ref StateHash hash, List<T> fighters) where T : BattleObject
    {
        hash.Add("count", fighters.Count);
        foreach (var fighter in fighters)
        {
            hash.Add("index", fighter.AppIndex);
            hash.Add("place", fighter.GetPosition());
            hash.Add("life", fighter.LifePoint.Point);
        }
    }
}
