using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>A typeface by the name of its file among the installed packages.</summary>
public sealed class FontMaker(string packages) : Maker
{
    public override string Ending => ".font";

    public override void Make(Source source, Products products)
    {
        var file = Path.Combine(packages, source.Text.Trim());
        if (!File.Exists(file)) throw new TextMistake($"The package with {source.Text.Trim()} isn't installed: run npm install.", source.Path, 1);
        products.Write(source.Name + ".ttf", File.ReadAllBytes(file));
    }
}
