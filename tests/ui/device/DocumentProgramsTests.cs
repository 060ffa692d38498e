/*
 * Checks the arguments that DocumentPrograms.XdgEmailOptions builds for a mail, joined by spaces:
 * what is unknown is left out, and the recipient comes last, after the attachment.
 */
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class DocumentProgramsTests
{
    [Theory]
    [InlineData("", "", "--utf8 --attach a.pdf")] // an option with an empty value is refused
    [InlineData("anna@example.org", "Haus", "--utf8 --subject Haus --attach a.pdf anna@example.org")]
    public void TheMailProgramIsToldOnlyWhatIsKnown(string recipient, string subject, string options) =>
        Assert.Equal(options, string.Join(' ', DocumentPrograms.XdgEmailOptions(recipient, subject, "a.pdf")));
}
