using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantoq.Runtime;

/// <summary>
/// Copies a live object with all below it: references inside the copied part lead into the copy, all others stay.
/// A component's lists are its own; what lambdas caught, tuples and plain objects are copied only where they lead into the copied part.
/// </summary>
public static class Copies
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = new();
    static readonly ConcurrentDictionary<Type, bool> holders = new();
    static readonly MethodInfo shallow = typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>The copy's name ends in "(Clone)".</summary>
    public static T CopyUnder<T>(this T original, SceneObject? parent = null) where T : SceneObject
    {
        var made = new Dictionary<object, object?>(ReferenceEqualityComparer.Instance);
        MakeShells(original, made);
        foreach (var (from, copy) in made.ToArray()) Fill(from, copy!, made);
        var result = (T)made[original]!;
        JoinChildren(result);
        result.Name += "(Clone)";
        foreach (var o in result.All<SceneObject>()) o.Copied();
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
            string or SceneObject or Component or Stage => value, // outside the copied part
            SceneTask => null, // it runs on the original
            Delegate call => Bind(call, made),
            Listeners listeners => Own(listeners, listeners.Shallow(), made),
            IList list => CopyList(list, made),
            IDictionary map => CopyMap(map, made),
            _ => Leads(value, made, []) ? Split(value, made) : value,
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
        var own = list is Array array ? (IList)array.Clone() : list.IsReadOnly ? Array.CreateInstance(ItemsOf(list.GetType()), list.Count) : (IList)Activator.CreateInstance(list.GetType())!;
        made[list] = own;
        for (int i = 0; i < list.Count; i++)
        {
            var item = list[i] is { } value ? Translate(value, made) : null;
            if (own.IsFixedSize) own[i] = item; else own.Add(item);
        }
        return own;
    }
    /// <summary>The copy of a read-only list, which can't be filled, is an array.</summary>
    static Type ItemsOf(Type list) => list.GetInterfaces().First(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IReadOnlyList<>)).GetGenericArguments()[0];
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
        var target = call.Target == null ? null : Translate(call.Target, made);
        return ReferenceEquals(target, call.Target) ? call : Delegate.CreateDelegate(call.GetType(), target, call.Method);
    }

    /// <summary>A copy whose references into the copied part lead into the copy; all else in it stays shared.</summary>
    static object Split(object value, Dictionary<object, object?> made)
    {
        var copy = made[value] = shallow.Invoke(value, null)!;
        foreach (var field in Fields(value.GetType()))
            if (field.GetValue(value) is { } inner && Leads(inner, made, [])) field.SetValue(copy, Translate(inner, made));
        return copy;
    }
    /// <summary>Whether a way leads from this value into the copied part.</summary>
    static bool Leads(object? value, Dictionary<object, object?> made, HashSet<object> seen) => value switch
    {
        null or string => false,
        _ when made.ContainsKey(value) => true,
        SceneObject or Component or Stage or SceneTask or Pointer => false,
        _ when !seen.Add(value) => false,
        Delegate call => call.GetInvocationList().Any(c => Leads(c.Target, made, seen)),
        IDictionary map => Holds(map.GetType()) && (map.Keys.Cast<object>().Any(k => Leads(k, made, seen)) || map.Values.Cast<object?>().Any(v => Leads(v, made, seen))),
        IList list => Holds(list.GetType()) && list.Cast<object?>().Any(item => Leads(item, made, seen)),
        _ => Holds(value.GetType()) && Fields(value.GetType()).Any(f => Leads(f.GetValue(value), made, seen)),
    };
    /// <summary>Whether this kind of value has a place for parts of a scene, so that plain data is never searched.</summary>
    static bool Holds(Type type) => holders.GetOrAdd(type, static t => IsPart(t) || Fields(t).Any(f => IsPart(f.FieldType)));
    static bool IsPart(Type type) => typeof(SceneObject).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type) || typeof(Delegate).IsAssignableFrom(type)
        || (type.IsArray && IsPart(type.GetElementType()!)) || (type.IsGenericType && type.GetGenericArguments().Any(IsPart))
        || type.IsDefined(typeof(CompilerGeneratedAttribute)); // what a lambda caught

    /// <summary>The fields that can hold something to translate; numbers, texts and places went over with the shallow copy.</summary>
    static FieldInfo[] Fields(Type type) => fieldsOf.GetOrAdd(type, static t =>
    {
        var all = new List<FieldInfo>();
        for (var level = t; level != null && level != typeof(object); level = level.BaseType)
            all.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(f => CanLead(f.FieldType) && f.Name is not ("parent" or nameof(SceneObject.View) or nameof(SceneObject.OwnStage))));
        return [.. all];
    });
    static bool CanLead(Type type) => type.IsValueType ? !type.IsPrimitive && !type.IsEnum && Holds(type) : type != typeof(string);
}
