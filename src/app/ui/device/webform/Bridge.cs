using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Ui;

/// <summary>
/// Lets a web form edit objects. The form tells the key of a view model, the name of a property and a text; the text is read as the
/// property's type. What was typed never goes into the log.
/// </summary>
public sealed class Bridge : GenericSingletonClass<Bridge>
{
    private static readonly I18n_String s_stored = new("Formular gespeichert", "Form saved");
    private static readonly I18n_String s_notStored = new("Nicht gespeichert", "Not saved");

    private static readonly I18n_String s_reason = new(
        "Das Formular ließ sich nicht speichern. Ist der Speicher voll? Ihre Eingaben stehen noch da.",
        "The form could not be saved. Is the disk full? Your entries are still there.");

    private static readonly Dictionary<Type, Func<string, object?>> s_readers = new()
    {
        [typeof(short)] = ReadNumber<short>,
        [typeof(int)] = ReadNumber<int>,
        [typeof(long)] = ReadNumber<long>,
        [typeof(float)] = ReadNumber<float>,
        [typeof(double)] = ReadNumber<double>,
        [typeof(bool)] = Read<bool>,
        [typeof(DateTime)] = Read<DateTime>,
        [typeof(Guid)] = Read<Guid>,
    };

    private static Dictionary<string, BaseVM> s_baseVMs = [];
    private static string s_path = "";

    private bool m_initialized;

    /// <summary>Opens the form in a folder's file. View models of earlier forms are forgotten; those of this one come next.</summary>
    public void Initialize(string pURL, string pFile)
    {
        s_baseVMs = [];
        WebView.WebViewOnValueChanged -= OnValueChanged;
        WebView.WebViewOnButtonClicked -= OnButtonClicked;
        WebView.WebViewOnValueChanged += OnValueChanged;
        WebView.WebViewOnButtonClicked += OnButtonClicked;
        WebView.OpenByHTMLFile(pURL, pFile, true);
        m_initialized = true;
    }

    /// <summary>The first one under a key stays.</summary>
    public void RegisterVM(string pKey, BaseVM pVM)
    {
        if (m_initialized)
            s_baseVMs.TryAdd(pKey, pVM);
    }

    public void UnRegisterVM(BaseVM pVM)
    {
        // A form on show may still report to it: all of them stay until the next form opens.
    }

    public void OnValueChanged(string pVM, string pProperty, string pValue)
    {
        if (!s_baseVMs.TryGetValue(pVM, out var vm))
            return;

        PropertyInfo? property;
        try
        {
            property = GetNestedProperty(vm, pProperty, BindingFlags.Public | BindingFlags.Instance);
        }
        catch (Exception ex) when (ex is TargetInvocationException or InsufficientExecutionStackException)
        {
            Logger.Instance.Log_Error("Error in GetNestedProperty: " + ex.Message);
            return;
        }

        if (property is not { CanWrite: true })
            return;

        try
        {
            if (TryRead(property, pValue, out var value))
                SetProperty(s_path, vm, value);
        }
        catch (Exception ex) when (ex is TargetInvocationException or ArgumentException)
        {
            Logger.Instance.Log_Error("Fehler in OnValueChanged: " + ex.Message);
        }
    }

    public void OnButtonClicked(string pVM, string pProperty, string pAction)
    {
        if (pAction != "submit")
            return;

        Logger.Instance.Log_Error("ButtonClicked " + pVM + " " + pProperty + " " + pAction);
        if (!s_baseVMs.TryGetValue(pVM, out var vm))
            return;

        try
        {
            vm.Submit();
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Log_Error("Fehler in OnButtonClicked: " + ex.Message);
            PopUpManager.ShowMessageBox(s_reason, s_notStored, PopUpManager.PopUpStyle.OK, PopUpManager.MessageType.Error);
            return;
        }

        WebView.Close();
        MessageManager.ShowToast(s_stored.Current, true);
    }

    /// <summary>Looks for a property through everything that an object holds, and notes the way to it.</summary>
    public static PropertyInfo? GetNestedProperty(object? obj, string pProperty, BindingFlags flags)
    {
        // An object may hold one that holds it.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        foreach (var property in obj?.GetType().GetProperties(flags) ?? [])
        {
            if (property.Name == pProperty)
            {
                s_path = property.Name;
                return property;
            }

            if (IsSimple(property.PropertyType) || property.GetIndexParameters().Length > 0)
                continue;
            var value = property.GetValue(obj);
            foreach (var inner in value as IEnumerable ?? new[] { value })
            {
                if (GetNestedProperty(inner, pProperty, flags) is not { } found)
                    continue;
                s_path = property.Name + "." + s_path;
                return found;
            }
        }

        return null;
    }

    /// <summary>Sets the property at the end of a way such as "Content.Ort".</summary>
    public void SetProperty(string compoundProperty, object? target, object? value)
    {
        var names = compoundProperty.Split('.');
        foreach (var name in names[..^1])
            target = Find(target, name).GetValue(target);
        Find(target, names[^1]).SetValue(target, value);
    }

    /// <summary>Whether the text is a readable JSON object or array.</summary>
    public static bool IsValidJson(string strInput)
    {
        var text = strInput.Trim();
        if (text is not (['{', .., '}'] or ['[', .., ']']))
        {
            Logger.Instance.Log_Error("Fehler in IsValidJson: weder Objekt noch Liste");
            return false;
        }

        try
        {
            JsonDocument.Parse(text).Dispose();
            return true;
        }
        catch (JsonException ex)
        {
            // Its message quotes the text.
            Logger.Instance.Log_Error($"Fehler in IsValidJson: unlesbar in Zeile {ex.LineNumber}, Zeichen {ex.BytePositionInLine}");
            return false;
        }
    }

    private static bool IsSimple(Type type) =>
        type.IsPrimitive || type.IsGenericType || type.IsArray || type == typeof(string) || type == typeof(DateTime) || type == typeof(Guid);

    private static PropertyInfo Find(object? target, string name) =>
        target?.GetType().GetProperty(name) ?? throw new ArgumentException("No way to the property " + name);

    private static bool TryRead(PropertyInfo property, string text, out object? value)
    {
        var type = property.PropertyType;
        value = null;
        if (type == typeof(string))
            value = text;
        else if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            value = ReadList(property, text);
        else if (s_readers.TryGetValue(type, out var read))
        {
            // An emptied field takes back what it had set.
            value = text == "" ? Activator.CreateInstance(type) : read(text);
            if (value is null)
                Logger.Instance.Log_Error($"Falscher Typ bei {property.DeclaringType!.FullName}.{property.Name}. Soll: {type.FullName}");
        }

        return value is not null;
    }

    private static object? ReadList(PropertyInfo property, string text)
    {
        if (!IsValidJson(text))
            return null;

        try
        {
            var json = JsonNode.Parse(text)!;
            if (json is JsonArray)
                return json.Deserialize(property.PropertyType);
            Logger.Instance.Log_Error(property.Name + " is " + json.GetType().FullName);
        }
        catch (JsonException ex)
        {
            Logger.Instance.Log_Error("Fehler IsGeneric: " + ex.Message);
        }

        return null;
    }

    private static object? Read<T>(string text)
        where T : IParsable<T> => T.TryParse(text, CultureInfo.CurrentCulture, out var value) ? value : null;

    // Without points between thousands: 12.5 would be 125.
    private static object? ReadNumber<T>(string text)
        where T : INumberBase<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out var number) && T.IsFinite(number) ? number : null;
}
