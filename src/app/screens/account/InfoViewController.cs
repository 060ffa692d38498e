using System.Globalization;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The version of the program, its changes, and the device it runs on.</summary>
public sealed class InfoViewController() : ViewController(new I18n_String("Informationen", "Information"))
{
    private readonly InfoView m_infoView = new();

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (!active)
            return;

        var device = DeviceInfo.CollectInfo("\n");
        var scale = "\nScale: " + GUIController.ScaleFactor.ToString("0.##", CultureInfo.CurrentCulture);
        m_infoView.DeviceText.i18n_text = new I18n_String(device.de + scale, device.en + scale);
    }

    protected override ContentView CreateView()
    {
        m_infoView.AppInfo.Text = "Pelvora App " + MainManager.Instance.Version;
        m_infoView.WasIstNeuButton.Click += (_, _) => Open(() => new WasIstNeuViewController());
        return m_infoView;
    }
}
