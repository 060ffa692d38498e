using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>What a tile shows of its photo.</summary>
public sealed class FotoItem(Media foto, int number) : SelectableItem
{
    private static readonly I18n_String s_name = new("Foto", "Picture");

    public Media Foto => foto;

    /// <summary>Reads the encoded picture.</summary>
    public Func<byte[]?> Content { get; } = () => foto.Content;

    protected override string Name => $"{s_name} {number}";
}
