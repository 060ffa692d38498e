using Xunit;

// The single instances of the program are process-wide, as in the running program.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
