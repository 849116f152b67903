namespace Vantoq.Common;

/// <summary>The platform's name in requests, and the server's dates.</summary>
public static class DeviceDateInfo
{
    public static string GetUserDeviceType() => Settings.Text("DeviceType") == "windows" ? "windows" : "android";

    /// <summary>Reads "2024-03-05 07:08:09"; anything else is an error for the caller.</summary>
    public static DateTime SetDateFromStr(string strDateTime)
    {
        if (
            strDateTime.Split(' ') is not [var date, var time, ..]
            || Numbers(date, '-') is not [var year, var month, var day, ..]
            || Numbers(time, ':') is not [var hour, var minute, var second, ..]
        )
            throw new FormatException($"\"{strDateTime}\" is no date and time.");
        return new(year, month, day, hour, minute, second);
    }

    static int[] Numbers(string text, char separator) =>
        [.. text.Split(separator).Take(3).Select(part => int.Parse(part, NumberText.Culture))];

    /// <summary>Gives the present time for a text that can't be read.</summary>
    public static DateTime SetDateFromStr_TryCatch(string strDateTime)
    {
        try
        {
            return SetDateFromStr(strDateTime);
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            Log.Error("SetDateFromStr_TryCatch error :", e);
            return Clock.Now;
        }
    }
}
