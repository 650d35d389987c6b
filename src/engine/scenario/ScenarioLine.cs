namespace kvo.engine.scenario;

/// <summary>Something that was said, and by whom; nobody is the narrator.</summary>
public sealed record ScenarioLine(string Speaker, string Text);
