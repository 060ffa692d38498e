using Kvaro.Verbrauch;
using KvaroCalcService;
using Pelvora.Core;

namespace Pelvora.Energy;

/// <param name="Bedarf">Null when the house lacks something; the first note then says what.</param>
/// <param name="Verbrauch">The present installation and two new ones, or nothing.</param>
/// <param name="Hinweise">What is missing, and what was assumed or estimated.</param>
public sealed record EnergyCheckResult(EnergyContainer? Bedarf, IReadOnlyList<Anlage> Verbrauch, IReadOnlyList<I18n_String> Hinweise);
