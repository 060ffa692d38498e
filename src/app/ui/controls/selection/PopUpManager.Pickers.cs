/*
 * Puts the choices of a SelectionField into a picker inside a pop-up and hands the result back
 * through the field's SetProperty, which reports it like a choice of the user. Both ways fill the
 * picker and preselect the current item before anything listens to it, so opening the list reports
 * nothing.
 */
using Pelvora.Core;

namespace Pelvora.Ui;

public static partial class PopUpManager
{
    private const double MarginBesideRadioPicker = 80;
    private const double MarginBesideScrollPicker = 20;
    private const double MarginInScrollPicker = 30;
    private const double ScrollPickerWidth = 320;

    /// <summary>Opens the list of a selection field: a radio list takes a tap, a wheel is confirmed.</summary>
    public static PopUp ShowPopUp(SelectionField field, I18n_String title) =>
        field.PickerType == EnumClasses.PropertyPickerType.RadioPicker ? ShowRadioPicker(field, title) : ShowScrollPicker(field, title);

    private static PopUp ShowRadioPicker(SelectionField field, I18n_String title)
    {
        var canvas = GUIController.CanvasSize.Width;
        var picker = new RadioPicker { Width = GUIController.IsLandscape ? canvas / 2 : canvas - MarginBesideRadioPicker };
        picker.SetList(field.Choices);
        if (field.SelectedProperty is { } selected)
            picker.SelectPropertyWithoutEvent(selected);

        var popUp = ShowCustomPanel(picker, PopUpPosition.Center, PopUpStyle.Cancel, ButtonPosition.Bottom, title);
        popUp.OnOkButtonClicked += () => field.SetProperty(picker.SelectedProperty!);
        // A tap on a row counts as OK, also on the marked row, so tapping the current item closes
        // the list too.
        picker.OnPropertyChanged += popUp.OkClicked;
        return popUp;
    }

    private static PopUp ShowScrollPicker(SelectionField field, I18n_String title)
    {
        var picker = new ScrollPicker();
        picker.SetName(title);
        // The wheel can take the focus only once it is on screen.
        picker.Loaded += (_, _) => picker.TakeFocus();
        picker.SetList(field.Choices, field.FiveRows);
        if (field.SelectedProperty is { } selected)
            picker.SelectProperty(selected);

        var (canvas, widest) = (GUIController.CanvasSize.Width, picker.GetMaxWidth());
        // On a canvas of 400, a widest row of 250 gives 320, one of 350 gives 380, and one of 450
        // is cut to 380.
        picker.Width = widest > canvas ? canvas - MarginBesideScrollPicker : Math.Max(widest + MarginInScrollPicker, ScrollPickerWidth);
        var popUp = ShowCustomPanel(picker, PopUpPosition.Center, PopUpStyle.OK_Cancel, ButtonPosition.Bottom, title);
        popUp.OnOkButtonClicked += () =>
        {
            // Turning the wheel leaves the field alone; its item is read when OK is pressed.
            if (picker.SelectedProperty is { } property)
                field.SetProperty(property);
        };
        return popUp;
    }
}
