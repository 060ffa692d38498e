namespace Pelvora.Core;

public static class AssertCustom
{
    public static void Test(bool assertion, string message)
    {
        if (!assertion)
            throw new InvalidOperationException(message);
    }
}
