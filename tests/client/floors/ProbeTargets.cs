namespace kvo.client.tests.floors;

// The types that Probe.cs uses, each in another way.

class Base;
interface Shape;
class Field;
class Parameter;
class Local;
class Generic<T>;
class InGeneric;
class Cast;
class InLambda;
class Caught : Exception;
enum Kind { None }

static class Constants
{
    public const int Number = 1;
}

static class Called
{
    public static object? Now() => null;
}
