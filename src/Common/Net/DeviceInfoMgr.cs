using System.Runtime.InteropServices;

namespace Vantoq.Common;

public static class DeviceInfoMgr
{
    public static string GetDeviceModel() => RuntimeInformation.OSDescription.ToLowerInvariant();

    public static string GetDeviceName() => Environment.MachineName.ToLowerInvariant();
}
