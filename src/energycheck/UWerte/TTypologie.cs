using Kvaro.Bedarf.Gebaeude;

namespace Kvaro.UWerte;

/// <summary>The U-value in W/(m²K) of a component in one construction-age class.</summary>
public readonly record struct TTypologie(int Alter, EHuellflaechentyp Typ, EBauweise Bauweise, double UWert);
