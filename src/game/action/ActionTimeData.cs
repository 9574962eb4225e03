namespace Mossbell.Game;

/// <summary>What happens during one motion of a character, by its time.</summary>
public sealed class ActionTimeData
{
    public string name = "ActionData";
}
