using System.Xml.Linq;

namespace Vantoq.Common;

/// <summary>A value in an account's additional data (<see cref="AS_CustomInfo"/>). It has nothing to do with the classes of a school.</summary>
public enum AS_PlayerClass
{
    Warrior,
    Rogue,
    Mage,
    Priest,
}

public sealed class AS_LevelInfo
{
    public bool show;
    public string name = "";
    public int score;
}

public sealed class AS_StatInfo
{
    public bool show;
    public string name = "";
    public int value;
}

/// <summary>Additional data of an account, stored as XML in the account's field "custominfo".</summary>
public sealed class AS_CustomInfo
{
    public AS_PlayerClass playerClass = AS_PlayerClass.Mage;
    public AS_LevelInfo[] levels = [new() { name = "Funky Town", score = 5 }, new() { name = "Spooky Town", score = 2 }];
    public AS_StatInfo[] stats =
    [
        new() { name = "Stamina", value = 40 },
        new() { name = "Intelligence", value = 75 },
        new() { name = "Agility", value = 20 },
    ];

    public XDocument ToXml() =>
        new(
            new XElement(
                nameof(AS_CustomInfo),
                new XElement(nameof(playerClass), playerClass),
                new XElement(
                    nameof(levels),
                    levels.Select(l => new XElement(
                        nameof(AS_LevelInfo),
                        new XElement(nameof(l.show), l.show),
                        new XElement(nameof(l.name), l.name),
                        new XElement(nameof(l.score), l.score)
                    ))
                ),
                new XElement(
                    nameof(stats),
                    stats.Select(s => new XElement(
                        nameof(AS_StatInfo),
                        new XElement(nameof(s.show), s.show),
                        new XElement(nameof(s.name), s.name),
                        new XElement(nameof(s.value), s.value)
                    ))
                )
            )
        );

    /// <summary>Reads the data from XML. Missing elements get their default values.</summary>
    public static AS_CustomInfo FromXml(XElement xml)
    {
        var info = new AS_CustomInfo();
        if (xml.Element(nameof(playerClass)) is { } classElement)
            info.playerClass = Enum.Parse<AS_PlayerClass>(classElement.Value);
        if (xml.Element(nameof(levels)) is { } levelElements)
            info.levels =
            [
                .. levelElements
                    .Elements()
                    .Select(l => new AS_LevelInfo
                    {
                        show = IsShown(l),
                        name = NameOf(l),
                        score = (int?)l.Element("score") ?? 0,
                    }),
            ];
        if (xml.Element(nameof(stats)) is { } statElements)
            info.stats =
            [
                .. statElements
                    .Elements()
                    .Select(s => new AS_StatInfo
                    {
                        show = IsShown(s),
                        name = NameOf(s),
                        value = (int?)s.Element("value") ?? 0,
                    }),
            ];
        return info;
    }

    static bool IsShown(XElement item) => (bool?)item.Element("show") ?? false;

    static string NameOf(XElement item) => (string?)item.Element("name") ?? "";
}
