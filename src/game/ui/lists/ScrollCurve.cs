using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The way of a list to its resting place: it sets off at once and arrives softly, also while the game's time stands still.</summary>
readonly record struct ScrollCurve(float From, float To, float Seconds)
{
    readonly int start = Clock.Frame;

    float Part => (float)(Clock.Frame - start) / Clock.StepsPerSecond / Seconds;

    public bool IsOver => Part >= 0.999f;

    public float Value
    {
        get
        {
            if (IsOver) return To;
            float u = Part;
            return From + (To - From) * (3 * u * u - 2 * u * u * u) + Seconds * (u * u * u - 2 * u * u + u);
        }
    }
}
