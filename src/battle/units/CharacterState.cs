using LoopType = kvo.battle.InGameObjectData.LoopType;

namespace kvo.battle;

/// <summary>The states of a character, with their motions and what they allow.</summary>
public static class CharacterState
{
    public enum Type
    {
        None = 0,
        Appear = 1,
        Wait = 2,
        Move = 3,
        Attacking = 4,
        Revival = 5,
        Lost = 6,
        Stun = 7,
        Petrifaction = 8,
        BlowOff = 9,
        SpecialWait = 10,
        Special = 11,
        Victory = 12,
        Max = 13,
    }

    /// <summary>Names with "now" are about the time during the state, those with "next" about its beginning.</summary>
    public sealed record Data(LoopType loopType = LoopType.None, string animName = "")
    {
        /// <summary>
        /// Further endings of the motion's name for waiting and attacking: while blocking, with a skill, and both.
        /// </summary>
        public string[] animNameExtra { get; init; } = [""];
        public bool modeChangeNowPossible { get; init; }
        public bool modeChangeNextPossible { get; init; }
        public bool specialActionNowPossible { get; init; }
        public bool specialActionNextPossible { get; init; }
        public bool specialActionAllocatePossible { get; init; }
        public bool moveChangeMotionPossible { get; init; }
    }

    static readonly Dictionary<Type, Data> mTypeDataDictionary = new()
    {
        [Type.Appear] = new(animName: "appear"),
        [Type.Wait] = Free("wait") with { animNameExtra = ["wait_b", "skill_wait", "skill_wait_b"] },
        [Type.Move] = Free("walk"),
        [Type.Attacking] = new(animName: "attack")
        {
            animNameExtra = ["attack_b", "skill_attack", "skill_attack_b"],
            modeChangeNextPossible = true,
            specialActionNextPossible = true,
        },
        [Type.Revival] = new(animName: "revival"),
        [Type.Lost] = new(animName: "dead"),
        [Type.Stun] = new(LoopType.Normal, "slump") { modeChangeNowPossible = true },
        [Type.Petrifaction] = new(animName: "slump_stone"),
        [Type.BlowOff] = new(LoopType.Normal, "slump"),
        [Type.SpecialWait] = new(LoopType.Midway),
        [Type.Special] = new(),
        [Type.Victory] = new(LoopType.Midway, "win"),
    };

    /// <summary>An empty row for an unknown state.</summary>
    public static Data GetData(Type type) => mTypeDataDictionary.GetValueOrDefault(type) ?? new Data();

    static Data Free(string animName) => new(LoopType.Normal, animName)
    {
        modeChangeNowPossible = true,
        modeChangeNextPossible = true,
        specialActionNowPossible = true,
        specialActionNextPossible = true,
        specialActionAllocatePossible = true,
        moveChangeMotionPossible = true,
    };
}
