namespace Kvaro.UWerte;

/// <summary>The first and the last year of a construction-age class.</summary>
public readonly record struct TAltersklasse(int Von, int Bis);
