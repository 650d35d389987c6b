/*
 * Names types in the kinds of place that References reads, such as base, field, signature, local,
 * cast, lambda, catch and type argument, plus a constant.
 */
namespace kvo.client.tests.floors;

#pragma warning disable CS0169, IDE0051 // This file is never run. It only contains references.

class Probe : Base, Shape
{
    Field? m_field;
    Kind m_kind;

    static object? Use(Parameter parameter)
    {
        Local? local = null;
        try
        {
            Func<object> make = static () => new InLambda();
            return local ?? (object?)(Called.Now() as Cast) ?? make()
                ?? new Generic<InGeneric>() ?? (object)Constants.Number;
        }
        catch (Caught) { return parameter; }
    }
}
