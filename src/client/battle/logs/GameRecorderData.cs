using ServerData;

namespace kvo.client.battle;

/// <summary>
/// A recorded battle as text. Stored battles have these names in this order, so new fields go to the end.
/// </summary>
public static class GameRecorderData
{
    public sealed class Format
    {
        public string version = "0.0.0";
        public int questId;
        public int seed;

        /// <summary>The sum of the ranks of all chosen training menus.</summary>
        public int tMenuRank;
        public int[] tMenus = [];
        public Team team = new();
        public Action[] action = [];

        /// <summary>The blessings that were in effect.</summary>
        public int[] prays = [];

        /// <summary>Whether the quest's stories were told.</summary>
        public bool playsScenario;

        /// <summary>
        /// A checksum of the field every ten seconds. Replays compare them to find where they diverge.
        /// </summary>
        public long[] hashes = [];

        /// <summary>
        /// The costumes of the player's units that may also appear on the field without being in the team.
        /// </summary>
        public Costume[] costumes = [];

        /// <summary>Whether it was one of the tutorial's battles.</summary>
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

        /// <summary>The support unit; its card is missing when there was none.</summary>
        public PlayerUnit bom = new();

        /// <summary>Whether the last unit was lent by a friend.</summary>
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
