/*
 * Turns a nullable record into a non-null one or throws, naming the expression the caller wrote,
 * such as data.Building, in the message.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Kvaro.Data.Gebauede;

internal static class RecordExtensions
{
    /// <summary>A record that the calculation cannot do without.</summary>
    public static T Required<T>([NotNull] this T? record, [CallerArgumentExpression(nameof(record))] string name = "")
        where T : class =>
        record ?? throw new InvalidOperationException($"The energy check needs {name}.");
}
