using Mossbell.Clay;
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>Sculpts models: a mesh, and a template of the same name that shows it.</summary>
public sealed class ModelMaker : Maker
{
    public override string Ending => ".model";
    public override string Version => typeof(Sculptor).Assembly.ManifestModule.ModuleVersionId.ToString();

    public override void Make(Source source, Products products)
    {
        // Only models of their own are sculpted; a piece for others has a name that begins small.
        if (char.IsLower(Path.GetFileName(source.Path)[0])) return;
        var (mesh, template) = Sculptor.Make(products.Assemble(source), source.Name + "_mesh");
        products.Write(source.Name + "_mesh.mesh", MeshFile.Write(mesh));
        products.Write(source.Name + ".template", template);
    }
}
