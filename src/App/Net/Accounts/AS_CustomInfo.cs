/*
 * Holds the class, levels and stats that XmlSerializer writes to an account's "custominfo" field,
 * so renaming a public field or enum member breaks the match with stored texts. The initial values
 * stand when that text is empty or unreadable.
 */
namespace Vantoq.App;

public enum AS_PlayerClass { Warrior, Rogue, Mage, Priest }
public sealed class AS_LevelInfo { public bool show; public string name = ""; public int score; }
public sealed class AS_StatInfo { public bool show; public string name = ""; public int value; }

/// <summary>Free data that travels inside an account, as XML in its "custominfo" field.</summary>
public sealed class AS_CustomInfo
{
    public AS_PlayerClass playerClass = AS_PlayerClass.Mage;
    public AS_LevelInfo[] levels = [new() { name = "Funky Town", score = 5 }, new() { name = "Spooky Town", score = 2 }];
    public AS_StatInfo[] stats = [new() { name = "Stamina", value = 40 }, new() { name = "Intelligence", value = 75 }, new() { name = "Agility", value = 20 }];
}
