namespace Pelvora.Ui;

/// <summary>What a web form edits: its fields set the properties of the same name.</summary>
public class BaseVM
{
    /// <summary>The user has finished the form. What cannot be stored throws.</summary>
    public virtual void Submit()
    {
    }
}
