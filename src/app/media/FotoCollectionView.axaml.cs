using Avalonia;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Photos as square tiles, with the buttons above them.</summary>
public sealed partial class FotoCollectionView : ContentView
{
    private const int ColumnsLandscape = 5;
    private const int ColumnsPortrait = 3;

    public FotoCollectionView()
    {
        InitializeComponent();
        SpokenName.Set(AddButton, new I18n_String("Foto hinzufügen", "Add picture"));
        SpokenName.Set(DeleteButton, new I18n_String("Ausgewählte Fotos löschen", "Delete selected pictures"));
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        // While the window is being turned, nobody else knows yet how it stands.
        var columns = availableSize.Width > availableSize.Height ? ColumnsLandscape : ColumnsPortrait;
        Grid.SetCells(columns, Grid.CellWidth(availableSize.Width, columns));
        return base.MeasureOverride(availableSize);
    }
}
