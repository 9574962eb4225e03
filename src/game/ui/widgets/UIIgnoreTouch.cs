using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Is seen but not felt: touches pass to whatever lies behind.</summary>
public sealed class UIIgnoreTouch : Button, ITouchFilter
{
    public bool TakesTouches => false;
}
