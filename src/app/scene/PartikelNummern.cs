/*
 * Draws a number as white text on a sign attached to its object, adding the SignRenderer when
 * there is none; waking draws the stored number, 1 until another is set.
 */
using System.Globalization;
using Avalonia.Media;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Shows one number on its object.</summary>
public sealed class PartikelNummern : Component
{
    public int numOfSprite { get; private set; } = 1;

    public void setPartikelNummer(int nummer)
    {
        numOfSprite = nummer;
        var sign = Object.Get<SignRenderer>() ?? Object.Add<SignRenderer>();
        sign.Picture = SignPicture.OfText(nummer.ToString(CultureInfo.InvariantCulture), Colors.White);
    }

    protected override void OnWake() => setPartikelNummer(numOfSprite);
}
