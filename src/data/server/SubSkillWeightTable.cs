/*
 * Holds ability weights; rows with the same tableId compete, so changing one weight shifts the
 * chances of the others.
 */
namespace kvo.database;

public sealed class SubSkillWeightTable : DataTable<SubSkillWeight>;
