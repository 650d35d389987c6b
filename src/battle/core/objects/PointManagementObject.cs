namespace kvo.battle;

/// <summary>A number with a maximum, such as life. Bars only show it.</summary>
public partial class PointManagementObject;
