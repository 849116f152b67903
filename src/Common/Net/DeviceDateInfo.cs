namespace Vantoq.Common;

/// <summary>Returns the platform's name for requests, and reads the server's dates.</summary>
public static class DeviceDateInfo
{
    public static string GetUserDeviceType() => Settings.GetText("DeviceType") == "windows" ? "windows" : "android";

    /// <summary>Reads a date and time such as "2024-03-05 07:08:09". Throws an exception for any other text.</summary>
    public static DateTime SetDateFromStr(string strDateTime)
    {
        if (
            strDateTime.Split(' ') is not [var date, var time, ..]
            || ParseNumbers(date, '-') is not [var year, var month, var day, ..]
            || ParseNumbers(time, ':') is not [var hour, var minute, var second, ..]
        )
            throw new FormatException($"\"{strDateTime}\" is no date and time.");
        return new(year, month, day, hour, minute, second);
    }

    static int[] ParseNumbers(string text, char separator) =>
        [.. text.Split(separator).Take(3).Select(part => int.Parse(part, NumberText.Culture))];

    /// <summary>Reads a date and time such as "2024-03-05 07:08:09". Returns the present time for any other text.</summary>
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
