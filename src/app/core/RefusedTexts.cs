namespace Pelvora.Core;

/// <summary>Texts that could not be written because the disk is full or another program holds the project file. Their records hold them as
/// typed, and every <c>TextField</c> that shows one is marked by itself. They are tried again with the next change, when a field is left and
/// after a while, until they are stored or a newer text takes their place.</summary>
public sealed class RefusedTexts
{
    private readonly Dictionary<(Guid Record, string Column), Refused> m_texts = [];
    private bool m_isTrying;

    public static RefusedTexts Instance { get; } = new();

    /// <summary>A text was refused, or one is stored now.</summary>
    public event Action? Changed;

    public bool IsEmpty => m_texts.Count == 0;

    /// <summary>Another program holds the file, and may let go of it at any moment.</summary>
    public bool IsLockedOut => m_texts.Values.Any(refused => refused.IsLockedOut);

    /// <summary>This very text, not only the same letters: another field may read alike.</summary>
    public bool Contains(string? text) => m_texts.Values.Any(refused => ReferenceEquals(refused.Text, text));

    /// <summary>What a record holds in place of the text in its row; null when that is up to date.</summary>
    public string? Find(Guid record, string column) => m_texts.GetValueOrDefault((record, column))?.Text;

    /// <param name="write">Writes it once more; false when it is refused again.</param>
    public void Add(Guid record, string column, string text, bool isLockedOut, Func<bool> write)
    {
        m_texts[(record, column)] = new Refused(text, isLockedOut, write);
        Changed?.Invoke();
    }

    /// <summary>The column has been written: what was refused before is out of date.</summary>
    public void Remove(Guid record, string column)
    {
        if (m_texts.Remove((record, column)))
            Changed?.Invoke();
    }

    /// <summary>The file they belong to is gone.</summary>
    public void Clear()
    {
        m_texts.Clear();
        Changed?.Invoke();
    }

    /// <summary>False when a text is still refused.</summary>
    public bool TryAgain()
    {
        if (m_isTrying || IsEmpty)
            return IsEmpty;

        m_isTrying = true;
        try
        {
            // What keeps one from the disk would keep the others from it too.
            foreach (var (key, refused) in m_texts.ToArray())
            {
                if (!refused.Write())
                    return false;
                Remove(key.Record, key.Column);
            }

            return true;
        }
        finally
        {
            m_isTrying = false;
        }
    }

    private sealed record Refused(string Text, bool IsLockedOut, Func<bool> Write);
}
