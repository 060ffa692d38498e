/*
 * Feeds small vCard texts to VCard.Read as UTF-8 or Latin-1 bytes and compares the contacts that
 * come out. The first test wraps its data lines in BEGIN and END; the second passes whole files,
 * two of them without a contact.
 */
using System.Text;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class VCardTests
{
    [Theory]
    [InlineData("FN:Müller\\, Heizung\nTEL;VALUE=uri:tel:+49-951", "Müller, Heizung", "||Müller, Heizung", "+49-951", "")] // version 4
    [InlineData("N;CHARSET=UTF-8;ENCODING=QUOTED-PRINTABLE:M=C3=BCl=\nler;J=C3=B6rg;;;\nTEL;PREF;CELL:1\nTEL;HOME:2", "Jörg Müller", "|Jörg|Müller", "1", "")] // 2.1
    [InlineData("FN:\nN:;;;;\nORG:Stadtwerke;Netz\nEMAIL;INTERNET:a@b.de", "Stadtwerke", "||Stadtwerke", "", "a@b.de")]
    [InlineData("FN:Weber, Klaus\nN:Weber;Klaus;Maria;Dr.;\nTEL:1", "Weber, Klaus", "Dr.|Klaus|Weber", "1", "")]
    [InlineData("FN:Weber GmbH\nN:Weber;;;;\nTEL:1", "Weber GmbH", "||Weber GmbH", "1", "")]
    public void NamePhoneAndMailOfEveryVersionAreRead(string lines, string name, string parts, string phone, string mail)
    {
        var contact = VCard.Read(new MemoryStream(Encoding.UTF8.GetBytes("BEGIN:VCARD\n" + lines + "\nEND:VCARD"))).Single();
        Assert.Equal((name, phone, mail), (contact.Name, contact.Phone, contact.Mail));
        // Title, first and last name; a null part joins as empty, so a lone company name reads
        // ||Stadtwerke.
        Assert.Equal(parts, string.Join('|', contact.Person.Titel, contact.Person.Vorname, contact.Person.Nachname));
    }

    [Fact]
    public void LettersOfOldProgramsAreReadAndOtherFilesHoldNoContact()
    {
        // In Latin-1 the ü is the single byte FC, which is not valid UTF-8 here, so decoding as
        // UTF-8 alone would lose it.
        Assert.Equal("Müller", VCard.Read(new MemoryStream(Encoding.Latin1.GetBytes("BEGIN:VCARD\r\nFN:Müller\r\nEND:VCARD\r\n"))).Single().Name);
        Assert.Empty(VCard.Read(new MemoryStream([0xFF, 0xD8, 0, (byte)':', (byte)'\n', (byte)':'])));
        // A card without a name gives no contact, and a surplus END must not throw.
        Assert.Empty(VCard.Read(new MemoryStream(Encoding.UTF8.GetBytes("BEGIN:VCARD\nEND:VCARD\nEND:VCARD"))));
    }
}
