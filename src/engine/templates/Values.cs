using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Mossbell.Engine;

/// <summary>Marks the property that takes the ">" lines below a component in a template.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class BodyAttribute : Attribute;

/// <summary>A mistake in one of several lines, counted from 0.</summary>
public sealed class LineMistake(string message, int line) : FormatException(message)
{
    public int Line { get; } = line;

    /// <summary>Reads one line; its mistake then knows where it is.</summary>
    public static T In<T>(int line, Func<T> read)
    {
        try { return read(); }
        catch (FormatException e) when (e is not LineMistake) { throw new LineMistake(e.Message, line); }
    }
}

/// <summary>Reads the values of templates: numbers, vectors "1,2,3", sizes "200x40", colours, enums, resources by path, lists.</summary>
public static class Values
{
    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    /// <exception cref="FormatException">When the text is no value of the type.</exception>
    public static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return text switch { "true" or "yes" => true, "false" or "no" => false, _ => throw new FormatException($"\"{text}\" is neither yes nor no.") };
        if (type == typeof(Vector2)) { var v = Numbers(text, 2); return new Vector2(v[0], v[1]); }
        if (type == typeof(Vector3)) { var v = Numbers(text, 3); return new Vector3(v[0], v[1], v[2]); }
        if (type == typeof(Vector4)) { var v = Numbers(text, 4); return new Vector4(v[0], v[1], v[2], v[3]); }
        if (type.IsEnum) return Enum.TryParse(type, text.Replace("-", ""), true, out var member) ? member
            : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}.");
        // Clips are named by their path, or written out in the ">" lines.
        if (Resources.IsResource(type) && !text.Contains('\n')) return Resources.Named(type, text) ?? throw new FormatException($"There is no {type.Name.ToLowerInvariant()} \"{text}\".");
        if (type.IsArray || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return ReadList(type, text);
        if (Parser(type) is { } parser)
        {
            try { return parser.Invoke(null, [text, culture]); }
            catch (TargetInvocationException e) when (e.InnerException is FormatException or OverflowException)
            {
                // Our own types say best what is wrong.
                if (type.Namespace != nameof(System)) ExceptionDispatchInfo.Throw(e.InnerException);
                throw new FormatException($"\"{text}\" is no {type.Name}.");
            }
        }
        throw new FormatException($"A template can't set a {type.Name}.");
    }

    static MethodInfo? Parser(Type type) => type.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public, [typeof(string), typeof(IFormatProvider)]);

    /// <summary>Items are divided by blanks.</summary>
    static object ReadList(Type type, string text)
    {
        var item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        foreach (var part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries)) list.Add(Read(item, part));
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(item, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    /// <summary>"1,2,3" or "200x40"; a single number counts for all.</summary>
    public static float[] Numbers(string text, int count)
    {
        var parts = text.Split(text.Contains(',') ? ',' : 'x');
        var numbers = new float[count];
        for (int i = 0; i < count; i++)
        {
            var part = parts.Length == 1 ? parts[0] : i < parts.Length ? parts[i] : "";
            if (!float.TryParse(part, NumberStyles.Float, culture, out numbers[i]) || parts.Length > count)
                throw new FormatException($"\"{text}\" should be {count} numbers.");
        }
        return numbers;
    }

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, culture, out float number) ? number : throw new FormatException($"\"{text}\" is no number.");
}
