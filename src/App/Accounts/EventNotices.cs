namespace Vantoq.App;

/// <summary>
/// Which events a pupil has seen, as "5,7#1,0": ids, and for each 1 once it was seen while it ran. The list of events keeps it up to date.
/// </summary>
public static class EventNotices
{
    /// <summary>Each server and pupil has a record; the server is known by the last folder but one of its address.</summary>
    public static string KeyOf(string student) =>
        $"NotificationEvent_{AS_Credentials.phpScriptsLocation.Split('/').ElementAtOrDefault(^2)}_{student}";

    /// <summary>How many events are new, or gone since the pupil last looked.</summary>
    public static int Count(string student, IEnumerable<string> running)
    {
        var ids = running.ToHashSet();
        var record = GetNotificationDataAsDictionary(Preferences.Text(KeyOf(student)));
        foreach (var id in ids)
            record.TryAdd(id, 0);
        SetEventKeyData(KeyOf(student), record);
        return record.Count(known => known.Value == 0 || !ids.Contains(known.Key));
    }

    /// <summary>Marks the running events as seen. The others are forgotten, so that the pupil hears of them again once they run.</summary>
    public static void See(string student, IEnumerable<string> running) =>
        SetEventKeyData(KeyOf(student), new(running.Select(id => KeyValuePair.Create(id, 1))));

    /// <summary>An entry without its flag is left out.</summary>
    public static OrderedDictionary<string, int> GetNotificationDataAsDictionary(string text)
    {
        OrderedDictionary<string, int> record = [];
        if (text.Split('#') is [var ids, var flags, ..])
            foreach (var (id, flag) in ids.Split(',').Zip(flags.Split(',')))
                if (int.TryParse(flag, NumberText.Culture, out var seen))
                    record.TryAdd(id, seen);
        return record;
    }

    public static void SetEventKeyData(string eventKey, OrderedDictionary<string, int> dataList) =>
        Preferences.Set(eventKey, $"{string.Join(',', dataList.Keys)}#{string.Join(',', dataList.Values)}");
}
