using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Conditions on what boxes hold, joined with "!": "@b0@ * @b1@ = 24!@b0@isInt". They know + - * / %, brackets and Abs, = &lt;&gt; &lt; &gt; &lt;= &gt;=,
/// not, and, or, isInt, isNotInt, "ModZero,a,b" and "ModNotZero,a,b", and "@b0@.IndexOf(1)" for a digit; "@xb0@" is box 0 too.
/// A box counts as a number, never as text of the condition; only "NotWritten,@b0@,2.50" looks at how it is written. What can't be worked out doesn't hold.
/// </summary>
public static partial class BoxConditions
{
    /// <summary>A box is right when every condition that names it holds. One with an empty box in it says nothing about the others.</summary>
    public static (bool IsRight, Verdict[] Boxes) Judge(string conditions, IReadOnlyList<string> typed)
    {
        var verdicts = new Verdict[typed.Count];
        var right = true;
        foreach (var condition in conditions.Split('!', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            List<int> boxes = [.. Box().Matches(condition).Select(match => int.Parse(match.Groups[1].Value)).Distinct().Where(box => box < typed.Count)];
            var holds = Holds(condition, typed);
            right &= holds;
            if (boxes.Any(box => typed[box] == "")) continue;
            foreach (var box in boxes) verdicts[box] = holds && verdicts[box] != Verdict.Wrong ? Verdict.Right : Verdict.Wrong;
        }
        return (right, verdicts);
    }
    [GeneratedRegex(@"@x?b(\d+)@")] private static partial Regex Box();

    public static bool Holds(string condition, IReadOnlyList<string> typed)
    {
        if (NotWritten().Match(condition) is { Success: true } form) return AnswerText.Clean(typed.ElementAtOrDefault(int.Parse(form.Groups[1].Value)) ?? "") != form.Groups[2].Value.Trim();
        var reader = new Reader([.. Marks().Matches(condition).Select(match => match.Value)], [.. typed.Select(AnswerText.Exact)]);
        return reader.Any(out var holds) && reader.AtEnd && holds;
    }
    [GeneratedRegex(@"@x?b\d+@|\d+(?:\.\d+)?|isNotInt|isInt|ModNotZero|ModZero|IndexOf|Abs|not|and|or|<>|<=|>=|\S")]
    private static partial Regex Marks();

    [GeneratedRegex(@"^NotWritten,@b(\d+)@,(.*)$")] private static partial Regex NotWritten();

    /// <summary>Goes through the marks of a condition. Each part answers whether it could be read.</summary>
    sealed class Reader(string[] condition, string[] boxes) : RatioReader(condition)
    {
        public bool Any(out bool holds)
        {
            if (!All(out holds)) return false;
            while (Skip("or"))
            {
                if (!All(out var other)) return false;
                holds |= other;
            }
            return true;
        }
        bool All(out bool holds)
        {
            if (!Single(out holds)) return false;
            while (Skip("and"))
            {
                if (!Single(out var other)) return false;
                holds &= other;
            }
            return true;
        }
        bool Single(out bool holds)
        {
            if (Skip("not"))
            {
                var read = Single(out holds);
                holds = !holds;
                return read;
            }
            var start = at;
            if (Relation(out holds)) return true;
            at = start; // the bracket holds conditions, not numbers
            return Skip("(") && Any(out holds) && Skip(")");
        }

        bool Relation(out bool holds)
        {
            holds = false;
            if (Next is "ModZero" or "ModNotZero")
            {
                var zero = marks[at++] == "ModZero";
                if (!Skip(",") || !Sum(out var number) || !Skip(",") || !Sum(out var divisor) || divisor.IsZero) return false;
                holds = (number % divisor).IsZero == zero;
                return true;
            }
            if (!Sum(out var left)) return false;
            if (Next is "isInt" or "isNotInt")
            {
                holds = left.IsWhole == (marks[at++] == "isInt");
                return true;
            }
            var relation = Next;
            at++;
            if (relation is not ("=" or "<>" or "<" or ">" or "<=" or ">=") || !Sum(out var right)) return false;
            var order = left.CompareTo(right);
            holds = relation switch { "=" => order == 0, "<>" => order != 0, "<" => order < 0, ">" => order > 0, "<=" => order <= 0, _ => order >= 0 };
            return true;
        }

        protected override bool Single(out Ratio value)
        {
            var text = marks[at++];
            if (Box().Match(text) is { Success: true } box) text = boxes.ElementAtOrDefault(int.Parse(box.Groups[1].Value)) ?? "";
            if (marks.AsSpan(at) is [".", "IndexOf", "(", var place, ")", ..])
            {
                at += 5;
                text = int.TryParse(place, out var i) && i < text.Length ? text[i].ToString() : "";
            }
            return Ratio.TryRead(text, out value);
        }
    }
}
