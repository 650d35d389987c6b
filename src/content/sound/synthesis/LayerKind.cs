/*
 * Names the kinds of source that a layer's first word selects.
 */
namespace kvo.content.sound.synthesis;

enum LayerKind { Wave, Noise, Bank, Pluck }
