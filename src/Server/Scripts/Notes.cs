using System.Globalization;

namespace Vantoq.Server;

/// <summary>Messages to whoever looks after the program. They are kept here, and mailed to no address that a request names.</summary>
static class Notes
{
    /// <summary>Either script takes either kind of note.</summary>
    public static readonly Script[] Scripts = [new(NoteForms.Send, Who.Open, Keep), new(NoteForms.SendAboutQuestion, Who.Open, Keep)];

    static Reply Keep(Request r)
    {
        var values = ValueList.Read(r.Text("vals", longest: 20_000));
        // the date of a question's note is set here, so it has a column and no value
        var expected = (r.Text("tableName"), r.Text("columns")) switch
        {
            (NoteTables.General, NoteTables.GeneralColumns) => 5,
            (NoteTables.Questions, NoteTables.QuestionColumns) => 9,
            _ => throw new Refusal(Reasons.NotAllowed),
        };
        if (values.Count != expected)
            throw new Refusal("a note has other values");
        if (!r.School.Limits.TakesNote(r, SchoolNote.IsOfFault(Value(values, 4)!)))
            throw new Refusal($"too many notes, {Reasons.Later}");
        var name = r.Caller?.Username ?? Value(values, 1)!; // nobody who has signed in writes as somebody else
        r.Db.Run(
            $"""
            INSERT INTO notes (account_id, name, phone, email, text, question_number, question_state, question_values, method, at)
            VALUES ({r.Caller?.Id}, {name}, {Value(values, 2)}, {Value(values, 3)}, {Value(values, 4)}, {Whole(values, 5)},
                {Whole(values, 6)}, {Value(values, 7)}, {Value(values, 8)}, {r.Now})
            """
        );
        string Said(int at) => Value(values, at) ?? "";
        if (r.School.Mailing?.Help(name, Said(3), Said(2), Said(4), isFromAccount: r.Caller != null, r.English) is { } letter)
            r.Letters.Add(letter);
        return "success";
    }

    static string? Value(List<string?> values, int at) => at < values.Count ? values[at] ?? "" : null;

    static long? Whole(List<string?> values, int at) =>
        long.TryParse(Value(values, at), CultureInfo.InvariantCulture, out var number) ? number : null;
}
