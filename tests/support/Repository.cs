namespace Mossbell.Tests;

/// <summary>Where things lie while tests run.</summary>
public static class Repository
{
    public static string Root { get; } = Find();
    /// <summary>What the content builder made; ./test builds it first.</summary>
    public static string BuiltContent => Path.Combine(Root, "build/content");

    static string Find()
    {
        var at = new DirectoryInfo(AppContext.BaseDirectory);
        while (at is not null && !File.Exists(Path.Combine(at.FullName, "Mossbell.slnx"))) at = at.Parent;
        return at?.FullName ?? throw new InvalidOperationException("The tests don't lie in the repository.");
    }
}
