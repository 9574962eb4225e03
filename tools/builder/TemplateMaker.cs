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
        var whole = products.Assemble(source);
        NoteResources(whole, products);
        lock (EngineTurn) _ = new Template(source.Name, whole);
        products.Write(source.Path, source.Text);
    }

    /// <summary>A sprite that goes breaks the templates that show it: they are proved again when what they name has changed.</summary>
    static void NoteResources(TemplateNode node, Products products)
    {
        foreach (var setting in node.Components.SelectMany(static c => c.Settings))
            if (setting.Value.LastIndexOf('/') is > 0 and var cut)
            {
                products.NoteSources(setting.Value);
                products.NoteSources(setting.Value[..cut]); // a sprite lies in its sheet
            }
        foreach (var child in node.Children) NoteResources(child, products);
    }
}
