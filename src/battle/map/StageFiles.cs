namespace kvo.battle;

/// <summary>The files of one stage and its ground, read and checked. Nothing in it is written: many battles share it.</summary>
public sealed partial class StageFiles;
