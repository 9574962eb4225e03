/*
 * Asks SpiritFunctions.IsWeakPoint about every attack on one defence and joins the names that hit,
 * so a second weakness would show up as an extra word.
 */
using Mossbell.Game;
using static Mossbell.Game.CElementData;

namespace Mossbell.Tests;

public class SpiritElementTests : Stage
{
    [Theory]
    [InlineData(ELEMENT.FIRE, "WATER")]
    [InlineData(ELEMENT.WATER, "WIND")]
    [InlineData(ELEMENT.WIND, "FIRE")]
    [InlineData(ELEMENT.LIGHT, "DARK")]
    [InlineData(ELEMENT.DARK, "LIGHT")]
    [InlineData(ELEMENT.NORMAL, "")]
    [InlineData(ELEMENT.MAX, "")]
    public void Each_element_fears_one_other(ELEMENT defence, string feared)
    {
        Assert.Equal(feared, string.Join(' ', Enum.GetValues<ELEMENT>().Where(attack => SpiritFunctions.IsWeakPoint(attack, defence))));
        // Only a defence of MAX is expected to leave errors behind.
        Assert.Equal(defence == ELEMENT.MAX, TakeErrors().Count > 0);
    }
}
