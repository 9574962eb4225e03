using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The town's light follows the clock on the player's wall: of the moods below this object, the hour's one holds.</summary>
public sealed class TownLight : Component
{
    protected override void OnCreate() => Show();
    protected override void OnUpdate() => Show();

    void Show()
    {
        var mood = TimeManager.LocalNow.Hour switch { < 5 or >= 20 => "Night", < 9 => "Morning", < 17 => "Day", _ => "Evening" };
        for (int i = 0; i < Object.Children.Count; i++) Object.Children[i].SetActive(Object.Children[i].Name == mood);
    }
}
