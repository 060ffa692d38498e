using Kvaro.Verbrauch;
using KvaroCalcService;
using Pelvora.Core;

namespace Pelvora.Energy;

/// <summary>The demand, or null when the house lacks something that the first note names, and the consumption of the present installation
/// and two new ones, or nothing. The notes also tell what was assumed or estimated.</summary>
public sealed record EnergyCheckResult(EnergyContainer? Bedarf, IReadOnlyList<Anlage> Verbrauch, IReadOnlyList<I18n_String> Hinweise);
