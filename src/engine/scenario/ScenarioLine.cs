namespace kvo.engine.scenario;

/// <summary>Something that was said, with the speaker; empty for the narrator.</summary>
public sealed record ScenarioLine(string Speaker, string Text);
