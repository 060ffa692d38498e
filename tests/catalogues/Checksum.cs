namespace Pelvora.Tests.Catalogues;

/// <summary>Sums over whole tables, weighted by position: a wrong, missing or exchanged entry changes them.
/// After a wanted change of a catalogue, compare the changed lines with their source before the new sum is entered.</summary>
internal static class Checksum
{
    public static double Of(IEnumerable<double> values) => Math.Round(values.Select((value, index) => (index + 1) * value).Sum(), 1);

    public static long Of(IEnumerable<string> texts) =>
        texts.Select((text, index) => (index + 1) * text.Select((letter, place) => (place + 1L) * letter).Sum()).Sum();
}
