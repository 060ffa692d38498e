/*
 * Squares a number by plain multiplication, as the roof slope needs.
 */
namespace Kvaro.Geometrie;

public static class CMath
{
    public static double SQR(double a) => a * a;
}
