using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>The code of a screen finds all its widgets in the template, also in a language's own one.</summary>
public sealed class ScreenCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        World.Begin();
        var parts = (from type in typeof(UIPart).Assembly.GetTypes()
                     where !type.IsAbstract && type.IsSubclassOf(typeof(UIPart))
                     let path = UIPart.TemplateOf(type)?.Path where path is not null
                     select (Type: type, Path: path, Template: Resources.Load<Template>(path), English: Resources.Load<Template>(path + ResourceLoader.ENGLISH))).ToList();
        if (parts.TrueForAll(static part => part.Template is null)) yield break; // a small content without screens
        foreach (var part in parts)
        {
            if (part.Template is null) yield return new TextMistake($"{part.Type.Name} has no template.", part.Path + ".template", 1);
            else foreach (var missing in Missing(part.Type, part.Template)) yield return new TextMistake(missing, part.Path + ".template", 1);
            if (part.English is null) continue;
            foreach (var missing in Missing(part.Type, part.English)) yield return new TextMistake(missing, part.Path + ResourceLoader.ENGLISH + ".template", 1);
        }
    }

    /// <summary>The part is only bound, not made: its hooks need the running game.</summary>
    static List<string> Missing(Type type, Template template) => ((UIPart)Activator.CreateInstance(type)!).Bind(template.Instantiate());
}
