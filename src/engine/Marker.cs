/*
 * Declares an empty static class, which can't be instantiated or inherited and so serves only as a
 * name.
 */
namespace kvo.engine;
public static class Marker;
