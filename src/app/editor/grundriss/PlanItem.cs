using Avalonia;
using Pelvora.Core;

namespace Pelvora.Editor;

/// <summary>Something on the plan that the keyboard can reach.</summary>
/// <param name="Name">What is spoken.</param>
/// <param name="Platz">On the view.</param>
/// <param name="Tippe">What a tap on it does.</param>
internal sealed record PlanItem(I18n_String Name, Rect Platz, Action Tippe);
