using System.Runtime.InteropServices;

namespace Vantoq.Common;

public static class DeviceInfoMgr
{
    /// <summary>The name and version of the operating system, in lower case.</summary>
    public static string GetDeviceModel() => RuntimeInformation.OSDescription.ToLowerInvariant();

    public static string GetDeviceName() => Environment.MachineName.ToLowerInvariant();
}
