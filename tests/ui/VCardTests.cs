using System.Text;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class VCardTests
{
    [Theory]
    [InlineData("FN:Müller\\, Heizung\nTEL;VALUE=uri:tel:+49-951", "Müller, Heizung", "+49-951", "")] // version 4
    [InlineData("N;CHARSET=UTF-8;ENCODING=QUOTED-PRINTABLE:M=C3=BCl=\nler;J=C3=B6rg;;;\nTEL;PREF;CELL:1\nTEL;HOME:2", "Jörg Müller", "1", "")] // 2.1
    [InlineData("FN:\nN:;;;;\nORG:Stadtwerke;Netz\nEMAIL;INTERNET:a@b.de", "Stadtwerke", "", "a@b.de")]
    public void NamePhoneAndMailOfEveryVersionAreRead(string lines, string name, string phone, string mail) =>
        Assert.Equal([new Contact(name, phone, mail)], VCard.Read(new MemoryStream(Encoding.UTF8.GetBytes("BEGIN:VCARD\n" + lines + "\nEND:VCARD"))));

    [Fact]
    public void LettersOfOldProgramsAreReadAndOtherFilesHoldNoContact()
    {
        Assert.Equal("Müller", VCard.Read(new MemoryStream(Encoding.Latin1.GetBytes("BEGIN:VCARD\r\nFN:Müller\r\nEND:VCARD\r\n"))).Single().Name);
        Assert.Empty(VCard.Read(new MemoryStream([0xFF, 0xD8, 0, (byte)':', (byte)'\n', (byte)':'])));
        Assert.Empty(VCard.Read(new MemoryStream(Encoding.UTF8.GetBytes("BEGIN:VCARD\nEND:VCARD\nEND:VCARD"))));
    }
}
