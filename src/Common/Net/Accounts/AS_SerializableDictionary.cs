namespace Vantoq.Common;

/// <summary>A dictionary of texts that keeps the order in which they were added.</summary>
public sealed class AS_SerializableDictionary
{
    public List<string> keys = [],
        vals = [];

    public int Count => keys.Count;

    public int GetIndex(string key) => keys.IndexOf(key);

    public string GetValue(string key) => GetIndex(key) is >= 0 and var i ? vals[i] : "";

    public bool SetValue(string key, string val)
    {
        if (GetIndex(key) is not (>= 0 and var i))
            return false;
        vals[i] = val;
        return true;
    }
}
