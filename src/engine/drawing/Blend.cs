namespace kvo.engine.drawing;

/// <summary>
/// How colours meet what lies behind them. Both are the same to the device, so they may alternate at no cost.
/// </summary>
public enum Blend { Normal, Add }
