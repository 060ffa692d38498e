using System.Text.RegularExpressions;
using PdfSharp.Drawing;

namespace Pelvora.Reports;

// Texts that must stay within their field.
public sealed partial class SimplePDF
{
    private const double SmallestValue = 9;
    private const double SizeStep = 0.5;

    internal double Measure(string text, double size, bool bold = false) =>
        CurrentPage.MeasureString(ReportFonts.LeaveOutSigns(text), GetFont(size, bold)).Width;

    /// <summary>The size, down to the smallest, in which a text fits best on one line.</summary>
    internal double FitSize(string text, double size, double width, bool bold = false, double smallest = SmallestValue)
    {
        while (size > smallest && Measure(text, size, bold) > width)
            size -= SizeStep;
        return size;
    }

    /// <summary>Breaks at blanks and after signs that join words, and within a word only when it is longer than a line.</summary>
    internal List<string> Wrap(string text, double width, double size, bool bold = false)
    {
        var (lines, line) = (new List<string>(), "");
        foreach (var word in Words().Split(text))
        {
            if (line.Length > 0 && Measure((line + word).TrimEnd(), size, bold) > width)
            {
                lines.Add(line.TrimEnd());
                line = "";
            }

            line += word;
            while (Measure(line.TrimEnd(), size, bold) > width && CountFitting(line, width, size, bold) is var count && count < line.Length)
            {
                lines.Add(line[..count]);
                line = line[count..];
            }
        }

        lines.Add(line.TrimEnd());
        return lines;
    }

    /// <summary>As small as it must be to stay on its line.</summary>
    private void DrawOnLine(double x, double y, string text, double size, double width, XColor? colour = null) =>
        DrawText(x, y, text, FitSize(text, size, width, smallest: SizeStep), colour: colour);

    private int CountFitting(string text, double width, double size, bool bold)
    {
        var count = 1;
        while (count < text.Length && (char.IsHighSurrogate(text[count - 1]) || Measure(text[..(count + 1)], size, bold) <= width))
            count++;
        return count;
    }

    /// <summary>A value in its field. One that is too long becomes smaller and then takes two lines round the baseline.</summary>
    private void DrawValue(double x, double y, string text, double size, double width)
    {
        // So two lines touch neither the rule below nor one above.
        const double TwoLines = 8;
        const double Lower = 1.4;
        size = FitSize(text, size, width, smallest: TwoLines);
        var lines = Wrap(text, width, size);
        while (lines.Count > 2 && size > SizeStep)
            lines = Wrap(text, width, size -= SizeStep);

        if (lines is [var upper, var lower, ..])
        {
            DrawText(x, y - Lower + size, upper, size);
            DrawText(x, y - Lower, lower, size);
        }
        else
        {
            DrawText(x, y, lines[0], size);
        }
    }

    [GeneratedRegex("(?<=[ _@/])")]
    private static partial Regex Words();
}
