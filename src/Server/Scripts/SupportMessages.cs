using System.Globalization;

namespace Vantoq.Server;

/// <summary>Stores messages for support. The server emails them only to the address in its own settings, never to one that a request names.</summary>
static class SupportMessages
{
    /// <summary>The scripts for messages to support. Each accepts general messages and messages about a question.</summary>
    public static readonly Script[] Scripts =
    [
        new(SupportEndpoints.Send, AllowedCallers.Anyone, Store),
        new(SupportEndpoints.SendAboutQuestion, AllowedCallers.Anyone, Store),
    ];

    static Reply Store(Request r)
    {
        var values = ValueList.ParseSingleRow(r.TextOf("vals", maxLength: 20_000));
        // a message about a question has a column for the date but no value, since the server sets the date
        var expectedCount = (r.TextOf("tableName"), r.TextOf("columns")) switch
        {
            (SupportTables.GeneralTable, SupportTables.GeneralColumns) => 5,
            (SupportTables.QuestionTable, SupportTables.QuestionColumns) => 9,
            _ => throw new RequestRefusedException(RefusalReasons.NotAllowed),
        };
        if (values.Count != expectedCount)
            throw new RequestRefusedException("a note has other values");
        if (!r.School.Limits.TryAcceptSupportMessage(r, SupportMessage.StartsLikeErrorReport(ValueAt(values, 4)!)))
            throw new RequestRefusedException($"too many notes, {RefusalReasons.TryAgainLater}");
        var name = r.Caller?.Username ?? ValueAt(values, 1)!; // signed-in people can't write under another name
        r.Db.Execute(
            $"""
            INSERT INTO notes (account_id, name, phone, email, text, question_number, question_state, question_values, method, at)
            VALUES ({r.Caller?.Id}, {name}, {ValueAt(values, 2)}, {ValueAt(values, 3)}, {ValueAt(values, 4)}, {NumberAt(values, 5)},
                {NumberAt(values, 6)}, {ValueAt(values, 7)}, {ValueAt(values, 8)}, {r.Now})
            """
        );
        string TextAt(int index) => ValueAt(values, index) ?? "";
        if (
            r.School.Mailing?.CreateHelpEmail(name, TextAt(3), TextAt(2), TextAt(4), isFromAccount: r.Caller != null, r.IsEnglish) is
            { } email
        )
            r.Emails.Add(email);
        return "success";
    }

    /// <summary>
    /// Returns a value, or null if the message has fewer. The program sends: 1 name, 2 phone, 3 email address, 4 text; about a question also 5 its
    /// number, 6 variant, 7 drawn values, 8 answer method.
    /// </summary>
    static string? ValueAt(List<string?> values, int index) => index < values.Count ? values[index] ?? "" : null;

    static long? NumberAt(List<string?> values, int index) =>
        long.TryParse(ValueAt(values, index), CultureInfo.InvariantCulture, out var number) ? number : null;
}
