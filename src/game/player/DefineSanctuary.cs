/*
 * Names the sanctuary's districts; NONE is zero, the value of an unset field.
 */
namespace Mossbell.Game;

public static class DefineSanctuary
{
    public enum SANCTUARY_DISTRICT { NONE, HOKORA, FARM, MINE }
}
