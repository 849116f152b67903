using System.Net;
using System.Runtime.CompilerServices;

namespace Vantoq.Tests;

/// <summary>Tests only use servers on this computer, which a proxy for the internet can't reach.</summary>
static class NoProxy
{
    [ModuleInitializer]
    internal static void Begin() => HttpClient.DefaultProxy = new WebProxy();
}
