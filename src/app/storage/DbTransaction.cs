namespace Pelvora.Storage;

/// <summary>A group of writes that is stored whole or not at all; see <see cref="DbManager.OpenTransaction"/>.</summary>
public sealed class DbTransaction : IDisposable
{
    private readonly DbManager m_manager;
    private readonly int m_number;
    private bool m_isEnded;

    internal DbTransaction(DbManager manager, int number)
    {
        m_manager = manager;
        m_number = number;
    }

    public void Commit()
    {
        if (m_isEnded)
            throw new InvalidOperationException("The transaction has already ended.");

        m_isEnded = true;
        m_manager.Commit(m_number);
    }

    public void Dispose()
    {
        if (!m_isEnded)
            m_manager.Abandon(m_number);
        m_isEnded = true;
    }
}
