namespace Vantoq.App;

// Texts under the names that questions know them by.
public sealed partial class TheMain
{
    public string getTranslatedTerm(string term) => Terms.Get(term);
    public string getTranslatedTermWithOutFixing(string term, bool isQusText) => Terms.Get(term);
}
