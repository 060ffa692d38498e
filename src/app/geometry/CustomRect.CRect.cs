/*
 * Describes a flat rectangle by a corner and a size in decimals, and derives edges, centre and
 * corner points from these four values on each call. Setting an edge therefore rewrites the stored
 * values: the lower edges keep the opposite side in place, the upper ones change only the size.
 * Sizes may be negative, and the tests for points and overlap take them as they are unless
 * OrderMinMax is applied first. Equality compares the stored values, while the conversions between
 * points and shares calculate in float.
 */
using System.Globalization;

namespace Pelvora.GeometryKernel;

public sealed partial class CustomRect
{
    /// <summary>A rectangle from its lower left corner (x, y) upwards. A negative size is kept until ordered.</summary>
    public struct CRect : IEquatable<CRect>
    {
        public CRect(decimal x, decimal y, decimal width, decimal height)
        {
            this.x = x;
            this.y = y;
            this.width = width;
            this.height = height;
        }

        /// <summary>
        /// Only x and y of both vectors count, so a depth along z has to be swapped into y
        /// beforehand.
        /// </summary>
        public CRect(Vector3d position, Vector3d size)
            : this(position.x, position.y, size.x, size.y)
        {
        }

        public CRect(CRect source) => this = source;

        public static CRect zero => default;

        public decimal x { readonly get; set; }

        public decimal y { readonly get; set; }

        public decimal width { readonly get; set; }

        public decimal height { readonly get; set; }

        /// <summary>
        /// Setting it moves the whole rectangle and leaves the size alone, unlike min, which holds
        /// the opposite corner.
        /// </summary>
        public Vector3d position
        {
            readonly get => new(x, y);
            set => (x, y) = (value.x, value.y);
        }

        public Vector3d size
        {
            readonly get => new(width, height);
            set => (width, height) = (value.x, value.y);
        }

        /// <summary>
        /// The setter uses the present size, so set the size first; a later change of size shifts
        /// the centre.
        /// </summary>
        public Vector3d center
        {
            readonly get => new(x + width / 2, y + height / 2);
            set => (x, y) = (value.x - width / 2, value.y - height / 2);
        }

        /// <summary>Moves the left edge; the right one stays.</summary>
        public decimal xMin
        {
            readonly get => x;
            // The right side of the tuple is worked out before x changes, so xMax is still the old
            // edge. With x 2 and width 3, setting 4 gives x 4 and width 1; two separate
            // assignments would leave the width at 3.
            set => (x, width) = (value, xMax - value);
        }

        /// <summary>Moves the lower edge; the upper one stays.</summary>
        public decimal yMin
        {
            readonly get => y;
            set => (y, height) = (value, yMax - value);
        }

        public decimal xMax
        {
            readonly get => x + width;
            // A value below x is accepted and gives a negative width.
            set => width = value - x;
        }

        public decimal yMax
        {
            readonly get => y + height;
            set => height = value - y;
        }

        public Vector3d min
        {
            readonly get => new(xMin, yMin);
            set => (xMin, yMin) = (value.x, value.y);
        }

        public Vector3d max
        {
            readonly get => new(xMax, yMax);
            set => (xMax, yMax) = (value.x, value.y);
        }

        public readonly decimal left => x;

        /// <summary>
        /// With a positive height this is the smaller y value and bottom the larger one.
        /// </summary>
        public readonly decimal top => y;

        public readonly decimal right => xMax;

        public readonly decimal bottom => yMax;

        public static bool operator ==(CRect lhs, CRect rhs) => lhs.Equals(rhs);

        public static bool operator !=(CRect lhs, CRect rhs) => !lhs.Equals(rhs);

        /// <summary>
        /// Takes edges instead of sizes; a maximum below its minimum ends up as a negative size.
        /// </summary>
        public static CRect MinMaxRect(decimal xmin, decimal ymin, decimal xmax, decimal ymax) =>
            new(xmin, ymin, xmax - xmin, ymax - ymin);

        /// <summary>The same rectangle without negative sizes.</summary>
        public static CRect OrderMinMax(CRect rect) => MinMaxRect(
            Mathd.Min(rect.xMin, rect.xMax), Mathd.Min(rect.yMin, rect.yMax),
            Mathd.Max(rect.xMin, rect.xMax), Mathd.Max(rect.yMin, rect.yMax));

        /// <summary>The point at the given shares, 0 to 1, of width and height.</summary>
        public static Vector3d NormalizedToPoint(CRect rectangle, Vector3d coordinates) => new(
            Between((float)rectangle.xMin, (float)rectangle.xMax, (float)coordinates.x),
            Between((float)rectangle.yMin, (float)rectangle.yMax, (float)coordinates.y),
            0f);

        /// <summary>At which shares, 0 to 1, of width and height the point lies.</summary>
        public static Vector3d PointToNormalized(CRect rectangle, Vector3d point) => new(
            Share((float)rectangle.xMin, (float)rectangle.xMax, (float)point.x),
            Share((float)rectangle.yMin, (float)rectangle.yMax, (float)point.y),
            0f);

        public void Set(decimal x, decimal y, decimal width, decimal height) => this = new CRect(x, y, width, height);

        /// <summary>Points on the left and lower edge are inside, those on the right and upper one are not.</summary>
        public readonly bool Contains(Vector3d point) =>
            point.x >= xMin && point.x < xMax && point.y >= yMin && point.y < yMax;

        /// <summary>Rectangles that only touch do not overlap.</summary>
        public readonly bool Overlaps(CRect other) =>
            other.xMax > xMin && other.xMin < xMax && other.yMax > yMin && other.yMin < yMax;

        /// <summary>
        /// Ordering both matters for negative sizes: x 5 with width -3 becomes x 2 with width 3.
        /// Unordered, its xMin of 5 lies beyond its xMax of 2, and a rectangle from 3 to 4 would
        /// not count as overlapping.
        /// </summary>
        public readonly bool Overlaps(CRect other, bool allowInverse) =>
            allowInverse ? OrderMinMax(this).Overlaps(OrderMinMax(other)) : Overlaps(other);

        /// <summary>
        /// Compares stored values, not areas: a rectangle with a negative size differs from its
        /// ordered form.
        /// </summary>
        public readonly bool Equals(CRect other) =>
            x == other.x && y == other.y && width == other.width && height == other.height;

        public override readonly bool Equals(object? other) => other is CRect rect && Equals(rect);

        public override readonly int GetHashCode() => HashCode.Combine(x, y, width, height);

        public override readonly string ToString() => ToString("F2");

        public readonly string ToString(string format)
        {
            // The decimal sign follows the user's culture and the default format rounds to two
            // places, so the text is for display and not for reading back.
            var culture = CultureInfo.CurrentCulture;
            return $"(x:{x.ToString(format, culture)}, y:{y.ToString(format, culture)}, "
                + $"width:{width.ToString(format, culture)}, height:{height.ToString(format, culture)})";
        }

        /// <summary>
        /// Shares outside 0 to 1 are clamped, so the result stays between the edges; from 2 to 6, a
        /// share of 0.25 gives 3.
        /// </summary>
        private static float Between(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0f, 1f);

        /// <summary>
        /// Without extent there is nothing to divide by, so the share is 0. Reversed edges work as
        /// well: from 6 to 2, the value 5 gives -1 / -4 = 0.25.
        /// </summary>
        private static float Share(float from, float to, float value) =>
            from == to ? 0f : Math.Clamp((value - from) / (to - from), 0f, 1f);
    }
}
