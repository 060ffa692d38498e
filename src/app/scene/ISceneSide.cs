using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Scene;

/// <summary>The capture of a building: its house in 3D with the controls around it, or its pages alone.</summary>
public interface ISceneSide : IGuiCanvas
{
    /// <summary>Comes before <see cref="ShowView"/>: decides whether there is a house to see, and waits until it can be shown.</summary>
    Task Prepare();

    /// <summary>Shows the project; a newly opened one is built while <see cref="MainManager.InitPhase"/> is set.</summary>
    void ShowView(Projekt projekt);

    void HideView();
}
