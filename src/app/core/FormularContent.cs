namespace Pelvora.Core;

/// <summary>What a web form edits; each form derives its own.</summary>
public class FormularContent;
