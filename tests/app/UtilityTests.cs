/*
 * Checks small helpers against worked values: drawing by percentages, rounding, texts of numbers
 * and dates, and the removal of characters. The draws are random and so are judged by their shares
 * over many runs, the others by exact results.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class UtilityTests : Stage
{
    /// <summary>
    /// In the second row 10 and 20 leave 70 over, which goes to the first: 80 and 20. In the last
    /// row the first takes the whole 100, so the 50 is never reached.
    /// </summary>
    [Theory]
    [InlineData(new[] { 30, 70 }, 30, 70)]
    [InlineData(new[] { 10, 20 }, 80, 20)]
    [InlineData(new[] { 0, 100 }, 0, 100)]
    [InlineData(new[] { 100, 50 }, 100, 0)]
    public void One_is_drawn_by_percentages_and_the_rest_falls_to_the_first(int[] percentages, int first, int second)
    {
        const int Draws = 20000;
        var counts = new int[2];
        for (int i = 0; i < Draws; i++) counts[new[] { 0, 1 }.GetByProbability(percentages)]++;
        // Over 20000 draws a share of 30 % has a standard deviation of about 0.32 points, so 1.5
        // leaves more than four of them; a share of 0 must be met exactly.
        Assert.InRange(counts[0] * 100f / Draws, first == 0 ? 0 : first - 1.5f, first == 0 ? 0 : first + 1.5f);
        Assert.InRange(counts[1] * 100f / Draws, second == 0 ? 0 : second - 1.5f, second == 0 ? 0 : second + 1.5f);
    }

    [Fact]
    public void Percentages_that_do_not_fit_are_told()
    {
        // Two percentages for three elements: the first element comes back, although the 100
        // stands at the second.
        Assert.Equal("a", new[] { "a", "b", "c" }.GetByProbability([0, 100]));
        Assert.Equal(["Error:確率分布の要素数が不正です."], TakeErrors());
    }

    [Fact]
    public void Halves_go_to_the_even_neighbour_for_floats_and_away_from_zero_for_doubles()
    {
        // The two numbers are multiplied, then rounded: 5 * 0.5 = 2.5 gives 2 here and 3 with
        // doubles, while 1.5 and 3.5 give 2 and 4 both ways.
        Assert.Equal((2, 2, 4, -2), (MathUtility.Round(5, 0.5f), MathUtility.Round(3, 0.5f), MathUtility.Round(7, 0.5f), MathUtility.Round(-2.5f)));
        Assert.Equal((3, 2, 4, -3), (MathUtility.Round(5, 0.5), MathUtility.Round(3, 0.5), MathUtility.Round(7, 0.5), MathUtility.Round(-2.5)));
        Assert.Equal((-2, -1), (MathUtility.Floor(-1.5), MathUtility.Ceil(-1.5)));
    }

    [Theory, InlineData(BinaryDataSetter.LANGUAGE_TYPE.JP), InlineData(BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void Numbers_are_written_as_the_language_of_the_run_does(BinaryDataSetter.LANGUAGE_TYPE language)
    {
        GameMain.LANGUAGE = language;
        Assert.Equal(("1,234,567", "0", "50%"), (1234567.ToStringMoney(), 0.ToStringMoney(), 0.5f.ToStringPercent()));
    }

    /// <summary>
    /// The fox and the 𠮷 lie above U+FFFF and take two chars each; both are dropped whole, while
    /// the katakana stay.
    /// </summary>
    [Fact]
    public void Typed_texts_lose_what_no_typeface_has() => Assert.Equal("aシダb", SystemFunctions.ReplaceText("a🦊シダ𠮷b"));

    [Fact]
    public void Days_are_read_from_their_digits()
    {
        Assert.Equal(new DateTime(2024, 2, 29), "20240229".ToDateTimeYyyyMmDd());
        Assert.Equal(default, "".ToDateTimeYyyyMmDd());
    }
}
