/*
 * Binds IdTable to the animations, each row pairing a motion's name with its frames.
 */
namespace kvo.database;

public sealed class cMotionDataTable : IdTable<cMotionData>;
