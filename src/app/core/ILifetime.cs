namespace Pelvora.Core;

/// <summary>Something that can be gone while others still know it: the program's events then leave it out.</summary>
public interface ILifetime
{
    bool IsDestroyed { get; }
}
