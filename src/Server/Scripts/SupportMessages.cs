using System.Globalization;

namespace Vantoq.Server;

/// <summary>Messages to whoever looks after the program. They are kept here, and mailed to no address that a request names.</summary>
static class SupportMessages
{
    /// <summary>Either script takes either kind of message.</summary>
    public static readonly Script[] Scripts =
    [
        new(SupportEndpoints.Send, Who.Open, Keep),
        new(SupportEndpoints.SendAboutQuestion, Who.Open, Keep),
    ];

    static Reply Keep(Request r)
    {
        var values = ValueList.Read(r.Text("vals", longest: 20_000));
        // the date of a message about a question is set here, so it has a column and no value
        var expected = (r.Text("tableName"), r.Text("columns")) switch
        {
            (SupportTables.General, SupportTables.GeneralColumns) => 5,
            (SupportTables.Questions, SupportTables.QuestionColumns) => 9,
            _ => throw new Refusal(Reasons.NotAllowed),
        };
        if (values.Count != expected)
            throw new Refusal("a note has other values");
        if (!r.School.Limits.TakesSupportMessage(r, SupportMessage.IsOfFault(Value(values, 4)!)))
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
        if (r.School.Mailing?.Help(name, Said(3), Said(2), Said(4), isFromAccount: r.Caller != null, r.English) is { } email)
            r.Emails.Add(email);
        return "success";
    }

    static string? Value(List<string?> values, int at) => at < values.Count ? values[at] ?? "" : null;

    static long? Whole(List<string?> values, int at) =>
        long.TryParse(Value(values, at), CultureInfo.InvariantCulture, out var number) ? number : null;
}
