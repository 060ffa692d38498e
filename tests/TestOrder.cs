using Pelvora.Tests;
using Xunit;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(TestOrder))]
[assembly: TestCaseOrderer(typeof(TestOrder))]

namespace Pelvora.Tests;

/// <summary>The same order in every run: a test that leaves something behind, or lives on it, fails for whoever wrote it, and each time he
/// looks for the reason. PELVORA_TEST_ORDER, a number, gives another order.</summary>
public sealed class TestOrder : ITestCollectionOrderer, ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections)
        where T : ITestCollection => Order(collections, collection => collection.TestCollectionDisplayName);

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases)
        where T : notnull, ITestCase => Order(cases, test => test.TestCaseDisplayName);

    private static T[] Order<T>(IEnumerable<T> tests, Func<T, string> name)
    {
        var ordered = tests.OrderBy(name, StringComparer.Ordinal).ToArray();
        if (int.TryParse(Environment.GetEnvironmentVariable("PELVORA_TEST_ORDER"), out var number))
            new Random(number).Shuffle(ordered);
        return ordered;
    }
}
