using System.Globalization;
using System.Runtime.CompilerServices;

namespace Vantoq.Tests;

/// <summary>
/// Runs all tests, and the writers' checks, with the culture of an Arabic computer: it has another calendar, and an invisible character before each
/// minus. So code that depends on the computer's culture by mistake already fails in tests.
/// </summary>
static class ArabicMachine
{
    [ModuleInitializer]
    internal static void UseArabicCulture() =>
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("ar-SA");
}
