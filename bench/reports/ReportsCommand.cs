using Pelvora.Reports;

namespace Pelvora.Bench.Reports;

/// <summary>To look at: every kind of document, also those that no button makes.</summary>
internal sealed class ReportsCommand : IBenchmark
{
    public string Name => "reports";

    public string Summary => "reports DIR writes every kind of report with sample values";

    public void Run(string[] args)
    {
        var folder = Directory.CreateDirectory(args.Length > 0 ? args[0] : ".").FullName;
        void Write(string name, Action<SimplePDF> draw)
        {
            using var pdf = new SimplePDF(name);
            draw(pdf);
            using var file = File.Create(Path.Combine(folder, name + ".pdf"));
            pdf.Save(file);
        }

        var haus = Beispielhaus.Create();
        Write("Zusammenfassung", pdf => pdf.Create_Quindara_PDF(haus));
        Write("Heizlast", pdf => pdf.Create_Heizlast_PDF(haus));
        Write("CAD", pdf => pdf.Create_GlevarinCAD_PDF(Beispielhaus.Create(raeume: 60)));
    }
}
