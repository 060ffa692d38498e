using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Scene;

/// <summary>A capture of a building. One shows its house in 3D with the controls around it, or its pages alone; another draws its rooms.</summary>
public interface ISceneSide : IGuiCanvas
{
    /// <summary>Comes before <see cref="ShowView"/>: decides whether there is something in 3D to see, and waits until it can be shown.</summary>
    Task Prepare();

    /// <summary>Shows the project; a newly opened one is built while <see cref="MainManager.InitPhase"/> is set.</summary>
    void ShowView(Projekt projekt);

    void HideView();
}
