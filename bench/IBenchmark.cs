namespace Pelvora.Bench;

/// <summary>A command of this program: found by its name, no list to keep.</summary>
public interface IBenchmark
{
    string Name { get; }

    /// <summary>One line for the list that is printed without arguments.</summary>
    string Summary => "";

    void Run(string[] args);
}
