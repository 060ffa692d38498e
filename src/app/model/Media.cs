using Avalonia;
using Avalonia.Media.Imaging;
using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A photo of a project. Its picture stays in the database until it is shown.</summary>
public sealed class Media : Record
{
    public const int PhotoWidth = 1024;
    public const int PhotoHeight = 768;
    public const int ScaledPhotoWidth = 256;

    private const string Table = "Media";

    private byte[]? m_content;

    /// <summary>A new photo, stored with its picture. Throws when it is refused; there is then no such photo.</summary>
    public Media(Guid pProjektUUID, byte[] pContent, ProgrammKontext pKontext)
        : base(Table)
    {
        Insert(nameof(Owner_UUID), pProjektUUID, () =>
        {
            MimeType = MimeType.Image;
            OwnerType = pKontext;
            Content = pContent;
        });
        m_content = null;
    }

    public Media(DbRow pDataRow)
        : base(Table) => Load(pDataRow);

    [Column] public Guid Owner_UUID { get; private set; }

    /// <summary>The capture step it was taken in.</summary>
    [Column] public ProgrammKontext OwnerType { get; set => Set(ref field, value); }

    [Column] public string InfoDesc { get; set => Set(ref field, value); } = "";
    [Column] public MimeType MimeType { get; private set => Set(ref field, value); }

    /// <summary>The encoded picture. That of a stored photo is read each time: a long list of photos costs no memory.</summary>
    [Column]
    public byte[]? Content
    {
        get => m_content ?? Read(nameof(Content))?.GetBlob(nameof(Content));
        private set => Set(ref m_content, value);
    }

    /// <summary>The decoded picture while it is shown, after <see cref="LoadImage"/>. Setting null releases it.</summary>
    public Bitmap? Image
    {
        get;
        set
        {
            if (value is null)
                field?.Dispose();
            field = value;
        }
    }

    /// <summary>Decodes the picture. False when there is none.</summary>
    public bool LoadImage()
    {
        Image = null;
        Image = DbManager.Instance.GetTexture2DFromBlob(new PixelSize(PhotoWidth, PhotoHeight), Content);
        return Image is not null;
    }

    /// <summary>A small JPEG of the picture in Base64.</summary>
    public string? GetScaledImage() =>
        Content.GetScaledImage2ByteArray(ScaledPhotoWidth) is { } jpeg ? Convert.ToBase64String(jpeg) : null;
}
