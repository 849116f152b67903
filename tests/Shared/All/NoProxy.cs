using System.Net;
using System.Runtime.CompilerServices;

namespace Vantoq.Tests;

/// <summary>Switches the computer's proxy off, because tests only use servers on this computer, which a proxy can't reach.</summary>
static class NoProxy
{
    [ModuleInitializer]
    internal static void DisableProxy() => HttpClient.DefaultProxy = new WebProxy();
}
