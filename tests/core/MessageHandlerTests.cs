/*
 * Checks how MessageHandler passes values to the handlers in its lists and how RemoveAllHandlers
 * empties them. The instance is shared, so the lists are cleared before and after each test.
 * Handlers record their calls in m_heard, where the order matters.
 */
using Pelvora.Core;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Core;

public sealed class MessageHandlerTests : IDisposable
{
    private readonly MessageHandler m_hub = MessageHandler.Instance;
    private readonly List<string> m_heard = [];

    public MessageHandlerTests() => m_hub.RemoveAllHandlers();

    public void Dispose() => m_hub.RemoveAllHandlers();

    [Fact]
    public void EveryHandlerHearsTheValueInOrderAlsoBehindABrokenOne()
    {
        m_hub.setWandlaenge_A.Add((sender, value, option) => m_heard.Add($"first {sender} {value} {option}"));
        m_hub.setWandlaenge_A.Add((_, _, _) => throw new InvalidOperationException("broken"));
        m_hub.setWandlaenge_A.Add((_, value, _) =>
        {
            m_heard.Add("third");
            // A handler may add to the list that is being worked through; the new one is not
            // called for the current value.
            m_hub.setWandlaenge_A.Add((_, _, _) => m_heard.Add("added meanwhile"));
        });

        m_hub.SetWandlaenge_A(Sender.Object, 9.5);

        // The 1 is the option handed on when the caller names none.
        Assert.Equal(["first Object 9,5 1", "third"], m_heard);
    }

    [Fact]
    public void OpeningAnotherProjectEmptiesEveryList()
    {
        // Reflection finds the lists by the prefix "set", so a new public field named that way is
        // checked without a change here.
        var lists = typeof(MessageHandler).GetFields().Where(field => field.Name.StartsWith("set", StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(lists);

        m_hub.setWarmwassererzeugungSolar.Add((_, _, _) => m_heard.Add("solar"));
        m_hub.setBauteile_Bearbeitet.Add((_, _, _) => m_heard.Add("status"));
        m_hub.setWaermeUebergabe.Add((_, _, _) => m_heard.Add("heating"));
        m_hub.RemoveAllHandlers();
        Assert.All(lists, list => Assert.True((bool)list.FieldType.GetProperty("IsEmpty")!.GetValue(list.GetValue(m_hub))!));

        m_hub.ShowStatus = (text, _) => m_heard.Add(text);
        m_hub.SetWarmwassererzeugungSolar(Sender.GUI, true);
        Assert.Empty(m_heard);
    }

    [Fact]
    public void SolarHotWaterIsSaidFirst()
    {
        m_hub.ShowStatus = (text, type) => m_heard.Add(text + " " + type);
        m_hub.setWarmwassererzeugungSolar.Add((_, _, _) => m_heard.Add("handler"));
        m_hub.SetWarmwassererzeugungSolar(Sender.GUI, false);
        Assert.Equal(["Warmwasser ohne Solaranlage Info", "handler"], m_heard);
    }
}
