/*
 * Checks the value types that carry decimals, GUIDs and texts in two languages, and the picker
 * items built on them. The number and GUID types hold their value as text, so equality between
 * them means equal text, not equal value. The current language is static state, which the text
 * test sets back when it ends.
 */
using System.Globalization;
using Pelvora.Core;
using Xunit;

namespace Pelvora.Tests.Core;

public class ValueTypeTests
{
    /// <summary>
    /// At most three decimal places are stored and trailing zeros are dropped: 1.2346 becomes 1.235
    /// and 2.50 becomes 2.5. The point stands whatever the culture, unlike the comma in Value.
    /// </summary>
    [Theory]
    [InlineData("1.2346", "1.235")]
    [InlineData("10", "10")]
    [InlineData("2.50", "2.5")]
    [InlineData("-0.5", "-0.5")]
    [InlineData("12345.6", "12345.6")]
    public void DecimalsAreStoredWithAPoint(string number, string stored)
    {
        SerializableDecimal value = decimal.Parse(number, CultureInfo.InvariantCulture);
        Assert.Equal(stored, value.ToDBNumberFormatString());
    }

    [Fact]
    public void DecimalsComeBackUnchanged()
    {
        SerializableDecimal value = 1234.50m;
        // The text keeps the scale of the decimal, so the last zero survives the way there and
        // back.
        Assert.Equal("1234,50", value.Value);
        Assert.Equal(1234.50m, (decimal)value);
        Assert.Equal(1234.5f, value.ToFloat());
        Assert.Equal(1234.5, value.ToDouble());
    }

    [Fact]
    public void ADecimalWithoutTextIsEmptyAndZero()
    {
        var none = new SerializableDecimal(null);
        Assert.Equal(("", "", 0f, 0d), (none.ToDBNumberFormatString(), none.ToString(), none.ToFloat(), none.ToDouble()));
    }

    [Fact]
    public void DecimalsCompareByTextOnlyWhenTyped()
    {
        // 2.5 and 2.50 are the same number but different texts, so they are not equal here.
        // CompareTo gives 1 in both directions for them, so its sign does not say which is larger.
        // The overload taking an object is false even for an equal value.
        SerializableDecimal first = 2.5m, second = 2.5m, longer = 2.50m;
        Assert.True(first.Equals(second));
        Assert.False(first.Equals((object)second));
        Assert.False(first.Equals(longer));
        Assert.Equal((0, 1, 1), (first.CompareTo(second), first.CompareTo(longer), longer.CompareTo(first)));
        Assert.Throws<ArgumentException>(() => first.CompareTo((object)2.5m));
    }

    [Fact]
    public void GuidsPrintInLowerCaseAndCompareByText()
    {
        const string text = "0F8FAD5B-D9CB-469F-A165-70867728950E";
        // This one keeps the upper case text it was given, while the one converted from a Guid
        // holds lower case. ToString lowers both, so they print alike and convert to the same
        // Guid, yet do not equal each other.
        var written = new SerializableGuid(text);
        SerializableGuid converted = Guid.Parse(text);
        Assert.Equal(text.ToLowerInvariant(), written.ToString());
        Assert.Equal(text.ToLowerInvariant(), converted.Value);
        Assert.Equal((Guid)written, (Guid)converted);
        Assert.False(written.Equals(converted));
        Assert.True(converted.Equals((object)new SerializableGuid(text.ToLowerInvariant())));
        Assert.Equal((1, 1), (written.CompareTo(converted), converted.CompareTo(written)));
        Assert.Equal("", default(SerializableGuid).ToString());
    }

    [Fact]
    public void TextsFollowTheLanguage()
    {
        var changes = 0;
        void Count() => changes++;
        I18n.Changed += Count;
        try
        {
            var text = new I18n_String("Wand", "Wall");
            Assert.Equal("Wand", text.Current);
            I18n.Language = 1;
            // Setting the same language again raises no event, so one change is counted in all.
            I18n.Language = 1;
            Assert.Equal("Wall", text.Current);
            // A text given in one language only serves for the other too.
            Assert.Equal("Keller", new I18n_String("Keller").Current);
            Assert.Equal(1, changes);
        }
        finally
        {
            I18n.Changed -= Count;
            I18n.Language = 0;
        }
    }

    [Fact]
    public void APickerItemWithoutValueOfItsOwnHoldsItsText()
    {
        var text = new I18n_String("Januar", "January");
        // A lone text is both label and value; a lone value such as 7 gets its own digits as
        // label.
        Assert.Equal(text, new FieldProperty(text).value);
        Assert.Equal(text, new FieldProperty(text, "calendar").value);
        Assert.Equal(new I18n_String("7"), new FieldProperty(7).i18n_text);
        Assert.Equal(7, new FieldProperty(7, text, "calendar").value);
    }
}
