using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Scene;

/// <summary>The 3D view with its controls.</summary>
public interface ISceneSide : IGuiCanvas
{
    /// <summary>What keeps the building from being captured in 3D; none when the view can be shown.</summary>
    Task<I18n_String?> FindHindrance();

    /// <summary>Shows the project; a newly opened one is built while <see cref="MainManager.InitPhase"/> is set.</summary>
    void ShowView(Projekt projekt);

    void HideView();
}
