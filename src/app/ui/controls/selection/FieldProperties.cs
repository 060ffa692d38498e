using Pelvora.Core;

namespace Pelvora.Ui;

internal static class FieldProperties
{
    /// <summary>Items are found as the very same object: two may look alike.</summary>
    public static int IndexOfItem(this IReadOnlyList<FieldProperty> list, FieldProperty item)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (ReferenceEquals(list[i], item))
                return i;
        }

        return -1;
    }
}
