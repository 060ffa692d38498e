using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The summary as a page, where no house is shown.</summary>
public sealed partial class SummarySettings : CapturePage
{
    public SummarySettings()
        : base(ProgrammKontext.Zusammenfassung, AppGlobal.GUIState3D.Cam_Summary) => InitializeComponent();

    public void ResetContent() => Summary.ResetContent();
}
