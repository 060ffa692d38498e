using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A row that stands for one object; a tap reports the object's identifier.</summary>
public sealed class CustomListButton
{
    private readonly ControllerButton m_row;

    public CustomListButton(Panel parent, Guid objectId, I18n_String title)
    {
        ObjectID = objectId;
        m_row = new ControllerButton(parent, objectId.ToString("N"), null, objectId) { I18n_text = title };
        m_row.OnControllerButtonClicked += _ => OnButtonClicked?.Invoke(ObjectID);
    }

    public event Action<Guid>? OnButtonClicked;

    public Guid ObjectID { get; }

    public void Delete() => m_row.Destroy();
}
