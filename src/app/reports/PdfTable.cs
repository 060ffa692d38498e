using PdfSharp.Drawing;

namespace Pelvora.Reports;

internal enum CellAlign
{
    Left,
    Center,
    Right,

    /// <summary>The decimal commas stand below each other.</summary>
    Decimal,
}

/// <param name="X">Where its texts begin, have their middle, end, or have their comma.</param>
/// <param name="Width">Texts that begin at X are broken at this width.</param>
/// <param name="Middle">Of the caption over decimals.</param>
internal sealed record PdfColumn(string Caption, double X, CellAlign Align = CellAlign.Left, double Width = 0, double Middle = 0)
{
    /// <summary>Where a text without a comma stands, and which part of it left of there.</summary>
    public (double X, double Align) Place => Align switch
    {
        CellAlign.Left => (X, 0),
        CellAlign.Center => (X, 0.5),
        CellAlign.Right => (X, 1),
        _ => (Middle, 0.5),
    };
}

/// <summary>How a kind of table is set. Offsets of texts are measured down from the upper edge of their row.</summary>
/// <param name="Shrinks">Too long a text becomes smaller before it is broken.</param>
internal sealed record PdfTableLook(
    double HeadHeight, double HeadText, double HeadSize, bool HeadBold, XColor HeadColour, XColor HeadRule, double RowText, double LineGap, bool Shrinks);

/// <summary>Rows below a head, with nothing vertical between them. On each further page the head stands again.</summary>
internal sealed class PdfTable(SimplePDF pdf, PdfTableLook look, params IReadOnlyList<PdfColumn> columns)
{
    public const string Unknown = "–";

    private const double RowHeight = 20;
    private const double TextSize = 10;

    private readonly List<Row> m_rows = [];

    public double Height => look.HeadHeight + m_rows.Sum(row => row.Height);

    public void AddRow2Table(params ReadOnlySpan<string> pValues)
    {
        var cells = new List<Cell>();
        foreach (var value in pValues)
            cells.Add(CreateCell(columns[cells.Count], value));
        m_rows.Add(new Row(cells, RowHeight + look.LineGap * (cells.Max(cell => cell.Lines.Count) - 1)));
    }

    /// <param name="bottom">No row ends below it.</param>
    /// <param name="nextPage">Begins a further page and tells where the table goes on there.</param>
    /// <returns>The lower edge of the last row.</returns>
    public double Draw(double top, double bottom, Func<double> nextPage)
    {
        var first = top = DrawHead(top);
        foreach (var row in m_rows)
        {
            if (top - row.Height < bottom && top < first)
                first = top = DrawHead(nextPage());
            top = DrawRow(row, top);
        }

        return top;
    }

    private Cell CreateCell(PdfColumn column, string value)
    {
        if (column.Width == 0)
            return new Cell([value], TextSize);

        var size = look.Shrinks ? pdf.FitSize(value, TextSize, column.Width) : TextSize;
        return new Cell(pdf.Wrap(value, column.Width, size), size);
    }

    private double DrawHead(double top)
    {
        foreach (var column in columns)
        {
            var (x, align) = column.Place;
            pdf.DrawText(x, top - look.HeadText, column.Caption, look.HeadSize, look.HeadBold, look.HeadColour, align);
        }

        pdf.DrawRule(top - look.HeadHeight, width: 1, colour: look.HeadRule);
        return top - look.HeadHeight;
    }

    private double DrawRow(Row row, double top)
    {
        foreach (var (column, cell) in columns.Zip(row.Cells))
        {
            foreach (var (index, line) in cell.Lines.Index())
                DrawCell(column, top - look.RowText - index * look.LineGap, line, cell.Size);
        }

        pdf.DrawRule(top - row.Height, width: 0.4);
        return top - row.Height;
    }

    private void DrawCell(PdfColumn column, double y, string text, double size)
    {
        if (column.Align == CellAlign.Decimal && text != Unknown)
        {
            pdf.DrawText(column.X - pdf.Measure(text.Split(',')[0], size), y, text, size);
            return;
        }

        var (x, align) = column.Place;
        pdf.DrawText(x, y, text, size, align: align);
    }

    private sealed record Cell(List<string> Lines, double Size);

    private sealed record Row(List<Cell> Cells, double Height);
}
