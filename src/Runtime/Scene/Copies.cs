using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantoq.Runtime;

/// <summary>Copies a live object with all below it: references inside the copied part lead into the copy, all others stay.</summary>
public static class Copies
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = new();

    /// <summary>The copy's name ends in "(Clone)".</summary>
    public static T CopyUnder<T>(this T original, SceneObject? parent = null) where T : SceneObject
    {
        var made = new Dictionary<object, object?>(ReferenceEqualityComparer.Instance);
        MakeShells(original, made);
        foreach (var (from, copy) in made.ToArray()) Fill(from, copy!, made);
        var result = (T)made[original]!;
        JoinChildren(result);
        result.Name += "(Clone)";
        parent?.Add(result);
        return result;
    }

    static void MakeShells(SceneObject o, Dictionary<object, object?> made)
    {
        made[o] = o.Shallow();
        foreach (var component in o.Components) made[component] = component.Shallow();
        foreach (var child in o.Children) MakeShells(child, made);
    }
    static void JoinChildren(SceneObject o)
    {
        foreach (var child in o.Children) { child.SetParent(o); JoinChildren(child); }
    }

    static void Fill(object from, object copy, Dictionary<object, object?> made)
    {
        foreach (var field in Fields(from.GetType()))
            if (field.GetValue(from) is { } value && Translate(value, made) is var other && !ReferenceEquals(other, value)) field.SetValue(copy, other);
    }

    static object? Translate(object value, Dictionary<object, object?> made)
    {
        if (made.TryGetValue(value, out var known)) return known;
        return value switch
        {
            string or SceneObject or Component => value, // outside the copied part
            Delegate call => Bind(call, made),
            Listeners listeners => Own(listeners, listeners.Shallow(), made),
            IList list => CopyList(list, made),
            IDictionary map => CopyMap(map, made),
            _ => value, // plain data is shared
        };
    }
    static object Own(object value, object copy, Dictionary<object, object?> made)
    {
        made[value] = copy;
        Fill(value, copy, made);
        return copy;
    }
    static IList CopyList(IList list, Dictionary<object, object?> made)
    {
        var own = list is Array array ? (IList)array.Clone() : (IList)Activator.CreateInstance(list.GetType())!;
        made[list] = own;
        for (int i = 0; i < list.Count; i++)
        {
            var item = list[i] is { } value ? Translate(value, made) : null;
            if (own.IsFixedSize) own[i] = item; else own.Add(item);
        }
        return own;
    }
    static IDictionary CopyMap(IDictionary map, Dictionary<object, object?> made)
    {
        var own = (IDictionary)Activator.CreateInstance(map.GetType())!;
        made[map] = own;
        foreach (DictionaryEntry entry in map) own[Translate(entry.Key, made)!] = entry.Value is { } value ? Translate(value, made) : null;
        return own;
    }

    static Delegate Bind(Delegate call, Dictionary<object, object?> made)
    {
        var calls = call.GetInvocationList();
        if (calls.Length > 1) return Delegate.Combine([.. calls.Select(c => Bind(c, made))])!;
        var target = Target(call, made);
        return ReferenceEquals(target, call.Target) ? call : Delegate.CreateDelegate(call.GetType(), target, call.Method);
    }
    /// <summary>A lambda keeps what it caught in an object that nobody can split rightly, so a part that gets copied binds its component's methods.</summary>
    static object? Target(Delegate call, Dictionary<object, object?> made)
    {
        if (call.Target is not { } target) return null;
        if (target.GetType().Name.Contains("DisplayClass") && Fields(target.GetType()).Any(f => f.GetValue(target) is { } caught && made.ContainsKey(caught)))
            throw new InvalidOperationException($"{call.Method} caught a part of what is being copied: bind a method of a component instead.");
        return Translate(target, made);
    }

    /// <summary>The fields that can hold something to translate; numbers, texts and places went over with the shallow copy.</summary>
    static FieldInfo[] Fields(Type type) => fieldsOf.GetOrAdd(type, static t =>
    {
        var all = new List<FieldInfo>();
        for (var level = t; level != null && level != typeof(object); level = level.BaseType)
            all.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(f => !f.FieldType.IsValueType && f.FieldType != typeof(string) && f.Name is not ("parent" or nameof(SceneObject.View) or nameof(SceneObject.OwnStage))));
        return [.. all];
    });
}
