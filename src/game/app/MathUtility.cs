namespace Mossbell.Game;

/// <summary>Applies rates to whole numbers. Halves go to the even neighbour for floats, and away from zero for doubles.</summary>
public static class MathUtility
{
    public static int Round(int number, float rate) => Round(number * rate);
    public static int Round(int number, double rate) => Round(number * rate);
    public static int Round(float number) => (int)MathF.Round(number);
    public static int Round(double number) => (int)Math.Round(number, MidpointRounding.AwayFromZero);

    public static int Floor(int number, float rate) => Floor(number * rate);
    public static int Floor(int number, double rate) => Floor(number * rate);
    public static int Floor(float number) => (int)MathF.Floor(number);
    public static int Floor(double number) => (int)Math.Floor(number);

    public static int Ceil(int number, float rate) => Ceil(number * rate);
    public static int Ceil(int number, double rate) => Ceil(number * rate);
    public static int Ceil(float number) => (int)MathF.Ceiling(number);
    public static int Ceil(double number) => (int)Math.Ceiling(number);

    /// <summary>Goes on beyond both ends.</summary>
    public static double Lerp(double start, double end, double t) => (end - start) * t + start;
}
