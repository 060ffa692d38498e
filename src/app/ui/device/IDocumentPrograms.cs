namespace Pelvora.Ui;

/// <summary>The device's programs for a finished document. False when there is none, or when it would not start.</summary>
public interface IDocumentPrograms
{
    Task<bool> OpenPDF(string file);

    /// <summary>Begins a new message with the file attached; the user sends it.</summary>
    Task<bool> ComposeMail(string recipient, string subject, string attachment);
}
