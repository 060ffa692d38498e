using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Media.Immutable;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A row of the table, beside that row of the tree which is its data context. When that scrolls away, it goes on with another.</summary>
internal abstract class GridRow : Border
{
    private RoomListRow? m_row;

    protected GridRow(IReadOnlyList<Spalte> spalten)
    {
        Spalten = spalten;
        Classes.Add("gridRow");
        Child = Cells = new GridCells(spalten);
    }

    public IReadOnlyList<Spalte> Spalten { get; }

    public GridCells Cells { get; }

    protected override Type StyleKeyOverride => typeof(Border);

    /// <summary>Other records, on which values depend, have changed.</summary>
    public virtual void ShowChanges()
    {
    }

    /// <summary>Another row stands beside it, or that has changed.</summary>
    protected abstract void Show(RoomListRow row);

    /// <summary>Puts a cell into the next column.</summary>
    protected T Add<T>(T cell)
        where T : Control
    {
        var column = Cells.Children.Count;
        cell.Classes.Add("cell");
        cell.Classes.Set("zahl", Spalten[column].IsZahl);
        if (cell is FieldButton field)
            field.title = Spalten[column].Titel;
        else if (cell is ToggleButton { Content: null })
            SpokenName.Set(cell, Spalten[column].Titel);
        Cells.Children.Add(cell);
        return cell;
    }

    /// <summary>A cell in a row without a heading: it tells its name.</summary>
    protected T AddNamed<T>(T cell)
        where T : Control
    {
        if (cell is ToggleButton toggle)
            toggle.Content = new I18nText(Spalten[Cells.Children.Count].Titel);
        else
            cell.Classes.Add("line");
        return Add(cell);
    }

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        // A number that is still being typed belongs to the former row.
        foreach (var field in Cells.Children.OfType<FieldButton>())
            field.Commit();
        m_row?.LookChanged -= ShowRow;
        m_row = DataContext as RoomListRow;
        m_row?.LookChanged += ShowRow;
        ShowRow();
    }

    private void ShowRow()
    {
        if (m_row is not { } row)
            return;
        if (row is { Art: TervanaElementType.Raum, BackgroundColor: { } color })
            Background = new ImmutableSolidColorBrush(color);
        else
            ClearValue(BackgroundProperty);
        Show(row);
    }
}

/// <summary>The values of a record. Whatever is entered is stored at once.</summary>
internal abstract class GridRow<TRecord>(IReadOnlyList<Spalte> spalten) : GridRow(spalten)
    where TRecord : Record
{
    protected RecordBindings<TRecord> Bindings { get; } = new();

    public override void ShowChanges() => Bindings.ShowChanges();

    protected override void Show(RoomListRow row)
    {
        if (row.Record is not TRecord record)
            return;
        if (record == Bindings.Record)
        {
            // It may have been out of sight when others changed.
            Bindings.ShowChanges();
            return;
        }

        Entry.Adjust(() => Adjust(record));
        Bindings.Show(record);
    }

    /// <summary>What cannot be right is replaced before it is shown.</summary>
    protected virtual void Adjust(TRecord record)
    {
    }

    /// <summary>A value that follows from others.</summary>
    protected void AddText(Func<TRecord, string> text)
    {
        var label = Add(new TextBlock());
        Bindings.Add(text).Follow(value => label.Text = value);
    }
}
