namespace kvo.engine.bundles;

/// <summary>What a file in a bundle holds. The numbers are stored.</summary>
enum AssetKind : byte { Bytes = 0, Text = 1, Data = 2, Template = 3, Sound = 4, Picture = 5 }
