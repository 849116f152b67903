using System.Net;
using System.Runtime.CompilerServices;

namespace Vantoq.Tests;

/// <summary>Tests ask servers on this computer only, and the computer's proxy, which leads to the internet, doesn't find those.</summary>
static class NoProxy
{
    [ModuleInitializer]
    internal static void Begin() => HttpClient.DefaultProxy = new WebProxy();
}
