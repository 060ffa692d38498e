using Xunit;

namespace Pelvora.Tests.Plan;

public class PlanTrialTests
{
    /// <summary>A small share of what "bench -- plan" tries.</summary>
    [Fact]
    public void RandomPlansStaySound() =>
        Assert.Empty(Enumerable.Range(0, 40).SelectMany(seed => PlanTrial.Run(seed).Faults));
}
