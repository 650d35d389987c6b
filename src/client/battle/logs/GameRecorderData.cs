using ServerData;

namespace kvo.client.battle;

/// <summary>
/// A recorded battle as text. Stored ones have these names in this order, so new fields go to the end.
/// </summary>
public static class GameRecorderData
{
    public sealed class Format
    {
        public string version = "0.0.0";
        public int questId;
        public int seed;

        /// <summary>Of all chosen training menus together.</summary>
        public int tMenuRank;
        public int[] tMenus = [];
        public Team team = new();
        public Action[] action = [];

        /// <summary>The blessings that were in effect.</summary>
        public int[] prays = [];

        /// <summary>The quest's stories were told.</summary>
        public bool playsScenario;

        /// <summary>
        /// The field every ten seconds of its time: where a battle that is played again goes another way, they tell.
        /// </summary>
        public long[] hashes = [];

        /// <summary>What the player's units wore who may also have waited on the field.</summary>
        public Costume[] costumes = [];

        /// <summary>The player learned the game in it.</summary>
        public bool isTutorial;
    }

    public sealed class Costume
    {
        public int card;
        public int skin;
    }

    public sealed class Team
    {
        public PlayerUnit[] units = [];

        /// <summary>Without a card when there was none.</summary>
        public PlayerUnit bom = new();

        /// <summary>The last unit was lent by a friend.</summary>
        public bool rented;
    }

    public sealed class Action
    {
        /// <summary>A value of <see cref="eUserRecordType"/>.</summary>
        public int type;
        public int frame;
        public string[] param = [];
    }
}
