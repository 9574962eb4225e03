using Mossbell.Engine;

namespace Mossbell.Game;

public sealed class GameMain : Component
{
}
