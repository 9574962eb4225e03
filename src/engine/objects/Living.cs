namespace Mossbell.Engine;

/// <summary>
/// Everything that can be destroyed while somebody still holds a reference to it.
/// A reference to a destroyed thing reads as none: <c>door == null</c> is true once the door is gone.
/// The bare operators of C# (<c>?.</c>, <c>??</c>, <c>is null</c>) don't ask, so put <see cref="LivingReferences.Alive"/>
/// in front of them: <c>door.Alive()?.Open()</c>. Plain fields of a destroyed thing stay readable.
/// </summary>
public abstract class Living
{
    static int lastId;

    /// <summary>Never given twice in a run.</summary>
    public int Id { get; } = ++lastId;

    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(Living? a, Living? b) => ReferenceEquals(a.Alive(), b.Alive());
    public static bool operator !=(Living? a, Living? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => Id;
}

public static class LivingReferences
{
    /// <summary>The thing itself, or null when it is none or destroyed.</summary>
    public static T? Alive<T>(this T? thing) where T : Living => thing is { IsDestroyed: false } ? thing : null;
}
