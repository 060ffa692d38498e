/*
 * Draws on a picture in a headless window and checks the PNG that comes back. Drawing.StartNotice
 * opens a DrawingSheet some time after the call, so tests wait for the sheet, draw, answer by key
 * and wait again for the result. Results arrive through the static event
 * Drawing.NoticeResultReceived, which the constructor joins and Dispose leaves, and gather in
 * m_results. Positions on the sheet are chosen as fractions, so that they can be looked up as
 * pixels of the 600 by 400 picture.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Photos;
using Pelvora.Ui;
using SkiaSharp;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class DrawingTests : IDisposable
{
    private readonly Button m_start = new() { Content = "Zeichnen" };
    private readonly TestWindow m_window;
    private readonly List<(string Result, byte[] Png)> m_results = [];

    public DrawingTests()
    {
        m_window = new TestWindow(m_start);
        Drawing.NoticeResultReceived += OnResult;
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep this instance alive and feed it the results
        // of later tests.
        Drawing.NoticeResultReceived -= OnResult;
        m_window.Dispose();
    }

    [AvaloniaTheory]
    [InlineData(1280, 800, PhysicalKey.Enter, "Speichern")]
    [InlineData(800, 1280, PhysicalKey.Enter, "Speichern")]
    [InlineData(1280, 800, PhysicalKey.Escape, "Abbrechen")]
    public async Task ALineIsSavedWhereItWasDrawnOnThePicture(double width, double height, PhysicalKey answer, string result)
    {
        m_window.Resize(width, height);
        Assert.True(Drawing.StartNotice(TestPicture.Jpeg(600, 400), "Hinweis"));
        await CloudWindow.Until(() => m_window.All<DrawingSheet>().Any());
        m_window.Settle();

        var sheet = m_window.PlaceOf(m_window.Find<DrawingSheet>());
        Assert.True(new Rect(0, 0, width, height).Contains(sheet));
        // 600 / 400 = 1.5: the sheet keeps the shape of the picture in wide and tall windows.
        Assert.Equal(1.5, sheet.Width / sheet.Height, 2);
        // In the picture this line runs from (150, 200) to (300, 200), so the pixel (220, 200)
        // read below lies on it.
        m_window.Drag(sheet.TopLeft + new Vector(sheet.Width / 4, sheet.Height / 2), sheet.TopLeft + new Vector(sheet.Width / 2, sheet.Height / 2));
        // This one passes through (450, 300) and is taken back, so that pixel must keep the
        // picture's colour.
        m_window.Drag(sheet.Center, sheet.BottomRight);
        m_window.Click(m_window.Button("Letzten Strich entfernen"));
        // Takes the focus off the button just clicked, which would otherwise answer to Enter
        // itself.
        m_window.Find<DrawingSheet>().Focus();
        m_window.Press(answer);

        await CloudWindow.Until(() => m_results.Count > 0);
        Assert.Equal(result, m_results.Single().Result);
        using var picture = SKBitmap.Decode(m_results[0].Png);
        Assert.Equal((600, 400), (picture.Width, picture.Height));
        // Little blue means a line. After Escape the picture still comes back in full size, but
        // without it.
        Assert.Equal(result == "Speichern", picture.GetPixel(220, 200).Blue < 100);
        Assert.True(picture.GetPixel(450, 300).Blue > 100);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)] // the device has found out by itself
    public async Task APalmThatLiesThereFirstDrawsNothing(bool hasPen)
    {
        Drawing.StartNotice(TestPicture.Jpeg(600, 400), "Hinweis");
        await CloudWindow.Until(() => m_window.All<DrawingSheet>().Any());
        m_window.Settle();
        var sheet = m_window.Find<DrawingSheet>();
        var (window, place) = (TopLevel.GetTopLevel(sheet)!, m_window.PlaceOf(sheet));
        IPointer? palm = null;
        // Keeps the pointer of the first touch; ??= stops the later pen press from replacing it.
        sheet.AddHandler(InputElement.PointerPressedEvent, (_, e) => palm ??= e.Pointer, handledEventsToo: true);

        var hand = window.TouchBegin(place.Center);
        window.TouchMove(hand, place.Center + new Point(40, 0));
        // Either a pen touches down at a quarter of the sheet, pixel (150, 100), or the device
        // takes the touch away by releasing its capture. The hand then moves on in both cases.
        if (hasPen)
            sheet.RaiseEvent(new PointerPressedEventArgs(sheet, new Pointer(1, PointerType.Pen, false), window, place.TopLeft + new Point(place.Width / 4, place.Height / 4), 0,
                new PointerPointProperties(RawInputModifiers.LeftMouseButton, PointerUpdateKind.LeftButtonPressed), KeyModifiers.None));
        else
            palm!.Capture(null);
        window.TouchMove(hand, place.Center);
        window.TouchEnd(hand, place.Center);
        m_window.Press(PhysicalKey.Enter);

        await CloudWindow.Until(() => m_results.Count > 0);
        using var picture = SKBitmap.Decode(m_results[0].Png);
        // The pen's dot is there if there was a pen; the palm's track near the centre, at (302,
        // 200), must be gone either way.
        Assert.Equal((hasPen, false), (picture.GetPixel(150, 100).Blue < 100, picture.GetPixel(302, 200).Blue < 100));
    }

    [AvaloniaFact]
    public async Task PressedTwiceItOpensOnce()
    {
        m_start.Click += (_, _) => Drawing.StartNotice(TestPicture.Jpeg(600, 400), "Hinweis");
        m_start.Focus();
        // The second press comes before the sheet is there. One Escape must then be enough to get
        // back to the button.
        m_window.Press(PhysicalKey.Enter, times: 2);
        await CloudWindow.Until(() => m_window.All<DrawingSheet>().Any());
        m_window.Press(PhysicalKey.Escape);
        await CloudWindow.Until(() => m_results.Count > 0);

        Assert.Null(PopUpManager.ActivePopUp);
        Assert.True(m_start.IsFocused);
    }

    [AvaloniaFact]
    public async Task WhatIsNoPictureIsNotDrawnOn()
    {
        // Bytes that are no picture end like a cancelled drawing, with a pop-up for the user and
        // no sheet to wait for.
        Drawing.StartNotice("no picture"u8.ToArray(), "Hinweis");
        await CloudWindow.Until(() => m_results.Count > 0);
        Assert.Equal("Abbrechen", m_results.Single().Result);
        Assert.NotNull(PopUpManager.ActivePopUp);
    }

    private void OnResult(string result, byte[] png) => m_results.Add((result, png));
}
