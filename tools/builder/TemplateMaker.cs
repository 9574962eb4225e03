using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>Copies templates once they have proved sound: every component, setting and resource that they name exists.</summary>
public sealed class TemplateMaker : Maker
{
    public override string Ending => ".template";
    public override int Stage => 1;
    public override string Version => $"{typeof(Template).Assembly.ManifestModule.ModuleVersionId}{typeof(Game.GameMain).Assembly.ManifestModule.ModuleVersionId}";

    public override void Make(Source source, Products products)
    {
        _ = new Template(source.Name, products.Assemble(source));
        products.Write(source.Path, source.Text);
    }
}
