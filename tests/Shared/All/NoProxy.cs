using System.Net;
using System.Runtime.CompilerServices;

namespace Vantoq.Tests;

/// <summary>Makes tests ignore the computer's proxy, because they only use servers on this computer, which a proxy can't reach.</summary>
static class NoProxy
{
    [ModuleInitializer]
    internal static void DisableProxy() => HttpClient.DefaultProxy = new WebProxy();
}
