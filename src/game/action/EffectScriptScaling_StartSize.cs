using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Makes one effect larger, faster or tinted: set it right after the effect was started, and it takes hold before the
/// first particle. Only parts with "_color" in their names take the colour.
/// </summary>
[UpdateOrder(UpdateOrderAttribute.Early)] // in the step in which it was made, and before its particles
public sealed class EffectScriptScaling_StartSize : Component
{
    float startSize = 1, animationSpeed = 1;
    List<ParticleSystem> particles = [];
    List<float> defaultSize = [], defaultSpeed = [];

    public bool isUseColor { get; set; }
    public Color startColor { get; set; } = Color.White;

    protected override void OnCreate()
    {
        particles = Object.GetAllBelow<ParticleSystem>();
        defaultSize = particles.ConvertAll(static p => p.SizeFactor);
        defaultSpeed = particles.ConvertAll(static p => p.SpeedFactor);
    }

    public void setStartSize(float size) => startSize = size;
    public void setAnimationSpeed(float speed) => animationSpeed = speed;
    public void setStartColor(float red, float green, float blue, bool use) => (startColor, isUseColor) = (new(red, green, blue, startColor.A), use);

    protected override void OnAnimate()
    {
        Enabled = false; // once is enough
        for (int i = 0; i < particles.Count; i++)
        {
            var particle = particles[i];
            particle.SizeFactor = startSize * defaultSize[i];
            particle.SpeedFactor = startSize * defaultSpeed[i];
            particle.SimulationSpeed = animationSpeed;
            if (isUseColor && particle.Name.Contains("_color", StringComparison.Ordinal)) particle.StartColor = startColor;
        }
    }
}
