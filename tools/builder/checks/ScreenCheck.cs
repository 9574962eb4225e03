using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>The code of a screen finds all its widgets in the template, also in a language's own one.</summary>
public sealed class ScreenCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        World.Begin();
        foreach (var type in typeof(UIPart).Assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(UIPart)) || UIPart.TemplateOf(type) is not { } named) continue;
            if (Resources.Load<Template>(named.Path) is null) yield return new TextMistake($"{type.Name} has no template.", named.Path + ".template", 1);
            foreach (var path in new[] { named.Path, named.Path + ResourceLoader.ENGLISH })
                if (Resources.Load<Template>(path) is { } template)
                    foreach (var missing in Missing(type, template)) yield return new TextMistake(missing, path + ".template", 1);
        }
    }

    /// <summary>The part is only bound, not made: its hooks need the running game.</summary>
    static List<string> Missing(Type type, Template template) => ((UIPart)Activator.CreateInstance(type)!).Bind(template.Instantiate());
}
