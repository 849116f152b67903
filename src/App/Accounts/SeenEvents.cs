namespace Vantoq.App;

/// <summary>
/// Remembers which events a pupil has seen. The preference's text has the ids of events, and for each a 1 if it was seen: "5,7#1,0".
/// </summary>
public static class SeenEvents
{
    /// <summary>
    /// The key of a pupil's preference. It includes the second to last part of the server's address, such as "school" in "https://host/school/api".
    /// </summary>
    public static string PreferenceKey(string pupilId) =>
        $"NotificationEvent_{AS_Credentials.phpScriptsLocation.Split('/').ElementAtOrDefault(^2)}_{pupilId}";

    /// <summary>
    /// Counts the events that are new to the pupil: running events that the pupil hasn't seen, and events that have ended since the pupil last opened
    /// the list of events.
    /// </summary>
    public static int CountNewEvents(string pupilId, IEnumerable<string> runningEventIds)
    {
        var runningIds = runningEventIds.ToHashSet();
        var seenFlags = GetNotificationDataAsDictionary(Preferences.GetText(PreferenceKey(pupilId)));
        foreach (var id in runningIds)
            seenFlags.TryAdd(id, 0);
        SetEventKeyData(PreferenceKey(pupilId), seenFlags);
        return seenFlags.Count(entry => entry.Value == 0 || !runningIds.Contains(entry.Key));
    }

    /// <summary>Marks the running events as seen, and deletes the others from the preference.</summary>
    public static void MarkAsSeen(string pupilId, IEnumerable<string> runningEventIds) =>
        SetEventKeyData(PreferenceKey(pupilId), new(runningEventIds.Select(id => KeyValuePair.Create(id, 1))));

    /// <summary>Reads the preference's text. Ids without a number after the "#" are left out.</summary>
    public static OrderedDictionary<string, int> GetNotificationDataAsDictionary(string text)
    {
        OrderedDictionary<string, int> seenFlags = [];
        if (text.Split('#') is [var ids, var flags, ..])
            foreach (var (id, flag) in ids.Split(',').Zip(flags.Split(',')))
                if (int.TryParse(flag, NumberText.Culture, out var seenFlag))
                    seenFlags.TryAdd(id, seenFlag);
        return seenFlags;
    }

    /// <summary>Saves for each event whether it was seen, in the preference with this key.</summary>
    public static void SetEventKeyData(string eventKey, OrderedDictionary<string, int> dataList) =>
        Preferences.Set(eventKey, $"{string.Join(',', dataList.Keys)}#{string.Join(',', dataList.Values)}");
}
