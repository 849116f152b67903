using System.Collections;
using System.Runtime.CompilerServices;

namespace Vantoq.Stock;

/// <summary>
/// The variables of a question, such as <c>[L(2, 9), L(2, 9)]</c>. They can also be alternative groups, of which each instance uses one:
/// <see cref="Authoring.OneOf(Variables[])"/>.
/// </summary>
[CollectionBuilder(typeof(Variables), nameof(Of))]
public sealed class Variables : IEnumerable<Limitation>
{
    readonly Limitation[] variables;
    internal List<List<Limitation>> Groups { get; } = [];

    Variables(Limitation[] variables) => this.variables = variables;

    internal Variables(IEnumerable<Variables> groups)
    {
        Groups = [.. groups.Select(group => group.variables.ToList())];
        variables = [.. Groups[0]];
    }

    public static Variables Of(ReadOnlySpan<Limitation> variables) => new(variables.ToArray());

    public int Count => variables.Length;

    public IEnumerator<Limitation> GetEnumerator() => variables.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
