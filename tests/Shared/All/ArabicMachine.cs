using System.Globalization;
using System.Runtime.CompilerServices;

namespace Vantoq.Tests;

/// <summary>
/// All tests, and the checks of writers, run as on a computer set to Arabic, which puts a mark before each minus and uses another calendar.
/// Code that depends on the machine's language by mistake fails here, and not in a school.
/// </summary>
static class ArabicMachine
{
    [ModuleInitializer]
    internal static void Begin() =>
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("ar-SA");
}
