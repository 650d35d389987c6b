/*
 * Gives each kind of battle object its own bit, so that kinds can be joined in one value:
 * Character | Player is 3.
 */
namespace kvo.client.player;

[Flags]
public enum eBattleObjectType { None = 0, Character = 1, Player = 2, Enemy = 4, Token = 8, Boss = 16, Bom = 32 }
