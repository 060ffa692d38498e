using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Ties the values of a record to the controls of a page, form or table, one line a value:
/// <c>bindings.Add(raum => raum.Raumhoehe, (raum, hoehe) => raum.Raumhoehe = hoehe).In(Hoehe)</c>.
/// They always show what the record holds, and another record can take its place. <see cref="PanelBindings"/> is the counterpart for the
/// messages of the hub.</summary>
public sealed class RecordBindings<TRecord>
    where TRecord : Record
{
    private readonly List<IBoundValue> m_values = [];

    private interface IBoundValue
    {
        void Show();

        void ShowChange();
    }

    /// <summary>The record on show.</summary>
    public TRecord? Record { get; private set; }

    /// <param name="set">Runs only for another value than the stored one. It may ask first: until the record has changed, the controls show
    /// the old value. None: the value is only shown.</param>
    public PanelValue<T> Add<T>(Func<TRecord, T> get, Action<TRecord, T>? set = null)
    {
        var value = new BoundValue<T>(this, get, set);
        m_values.Add(value);
        return value.Controls;
    }

    /// <summary>A choice from a list that depends on other values.</summary>
    public void AddChoice<T>(
        SelectionField field, Func<TRecord, IReadOnlyList<FieldProperty>> list, Func<TRecord, T> get, Action<TRecord, T> set)
        where T : notnull
    {
        Add(record => (List: string.Join('\n', list(record)), Value: get(record)), (record, chosen) =>
        {
            if (!EqualityComparer<T>.Default.Equals(chosen.Value, get(record)))
                set(record, chosen.Value);
        }).In(shown =>
        {
            // Without a list there is nothing to choose but what is stored.
            field.SetList(list(Record!) is { Count: > 0 } items ? items
                : [new FieldProperty(shown.Value, field.NameMissing?.Invoke(shown.Value) ?? new(shown.Value.ToString() ?? ""))]);
            field.SetValue(shown.Value);
        }, send => field.OnPropertyChanged += item => send(("", (T)item.value)));
    }

    /// <summary>Shows a record and follows it from now on; none lets go of the former one.</summary>
    public void Show(TRecord? record)
    {
        Record?.Changed -= OnChanged;
        Record = record;
        Record?.Changed += OnChanged;
        if (record is not null)
            m_values.ForEach(value => value.Show());
    }

    /// <summary>For values that depend on other records too.</summary>
    public void ShowChanges() => m_values.ForEach(value => value.ShowChange());

    private void OnChanged(Record part, string property) => ShowChanges();

    private sealed class BoundValue<T> : IBoundValue
    {
        private readonly MessageHandler.HandlerList<T> m_controls = new();
        private readonly RecordBindings<TRecord> m_bindings;
        private readonly Func<TRecord, T> m_get;
        private readonly Action<TRecord, T>? m_set;
        private T? m_shown;

        public BoundValue(RecordBindings<TRecord> bindings, Func<TRecord, T> get, Action<TRecord, T>? set)
        {
            (m_bindings, m_get, m_set) = (bindings, get, set);
            Controls = new PanelValue<T>(m_controls, (_, value, _) => Store(value));
            ((IPanelValue)Controls).Bind();
        }

        public PanelValue<T> Controls { get; }

        public void Show() => m_controls.Call(EnumClasses.Sender.Model, m_shown = m_get(m_bindings.Record!), 1);

        public void ShowChange()
        {
            if (m_bindings.Record is { } record && !EqualityComparer<T>.Default.Equals(m_shown, m_get(record)))
                Show();
        }

        private void Store(T value)
        {
            if (m_bindings.Record is not { } record)
                return;
            if (m_set is not null && !EqualityComparer<T>.Default.Equals(value, m_get(record)))
                Entry.TryStore(() => m_set(record, value));
            // The user sees another value than the stored one if that was refused, rounded or is still to be confirmed.
            if (m_bindings.Record is not null)
                Show();
        }
    }
}
