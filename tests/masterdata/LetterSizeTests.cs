/*
 * Checks that LetterSizeChecker finds the largest size at which a name fits its cell, first with a
 * small table and then with the built one.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class LetterSizeTests : Stage
{
    [Theory]
    [InlineData("", 0)]
    [InlineData("i", 22)] // exactly as wide as the cell
    [InlineData("ii", 11)]
    [InlineData("iij", 10)]
    [InlineData("iX", 0)] // nobody knows how wide an X is
    [InlineData("W", 0)]
    public void A_name_gets_the_largest_size_at_which_it_fits(string name, int size)
    {
        // The lengths hold for size 22. "ii" is 324 wide, twice the cell, so 11 fits; "iij" is
        // 325, which gives 10.97 and is cut to 10. W would need a size below 1, so nothing fits.
        // The row without a letter mustn't disturb the others.
        GameTables.Fill("Common/LetterSizeData", """
            mLETTER_ID | mLetter | mLength
            1          | i       | 162
            2          | j!      | 1
            3          |         | 5
            4          | W       | 99999
            """);
        var checker = new LetterSizeChecker();
        checker.Initialize();

        Assert.Equal(size > 0, checker.FontSizeDown(name, 162, 22, out int found));
        Assert.Equal(size, found);
    }

    [Fact]
    public void The_games_own_letters_are_measured()
    {
        Resources.Open(Repository.BuiltContent);
        CLetterSizeData.Clear();
        CLetterSizeData.Setup(Resources.Load<TextResource>("Binary/Common/LetterSizeData"));
        var checker = new LetterSizeChecker();
        checker.Initialize();

        Assert.True(checker.FontSizeDown("Hob’s Café", 162, 22, out int size));
        // A short name isn't enlarged beyond the 22 asked for.
        Assert.Equal(22, size);
        Assert.True(checker.FontSizeDown("A very comfortable armchair", 162, 22, out size));
        Assert.InRange(size, 8, 16);
    }
}
