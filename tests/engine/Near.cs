/*
 * Compares vectors by the distance between them, so that rounding does not fail a test.
 */
using System.Numerics;
using Xunit;

namespace Pelvora.Tests.Engine;

internal static class Near
{
    public static void Equal(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"expected {expected}, found {actual}");
}
