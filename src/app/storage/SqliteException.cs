namespace Pelvora.Storage;

/// <summary>The project database could not be opened, read or written.</summary>
public sealed class SqliteException(string message) : Exception(message);
