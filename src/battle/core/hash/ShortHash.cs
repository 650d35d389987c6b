using kvo.engine.numbers;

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

    static void Add<T>(ref StateHash hash, List<T> objects) where T : BattleObject
    {
        hash.Add("count", objects.Count);
        foreach (var one in objects)
        {
            hash.Add("index", one.AppIndex);
            hash.Add("place", one.GetPosition());
            hash.Add("life", one.LifePoint.Point);
        }
    }
}
