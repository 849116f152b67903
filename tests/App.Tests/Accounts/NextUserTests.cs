using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantoq.App.Tests;

/// <summary>Thirty pupils share a computer in a day, and the program isn't started anew between them.</summary>
public sealed class NextUserTests
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Static fields other than <see cref="PerUser{T}"/> must belong to the computer or the server, or store whose value they hold.</summary>
    [Fact]
    public void Screens_keep_nothing_for_the_next_user()
    {
        string[] others =
        [
            "AccountEmailHandler.asked",
            "AnswerMethodGroups.methods",
            "ExamDraft.Unfinished",
            "ExamStock.known",
            "FontBundleDownloadMgr.isLoaded",
            "LoginManager.typed",
            "LoginManager.visitor",
            "MainSceneGui.IsDemonstration",
            "RememberMe.remember",
            "SchoolImageDownloader.coming",
            "SetDB.ServerStart",
            "UserRolesAndPermissions.hasReadPermission",
            "UserRolesAndPermissions.hasWritePermission",
            "UserRolesAndPermissions.permission",
            "UserRolesAndPermissions.roleID",
        ];
        Assert.Equal(
            others,
            typeof(LoginManager)
                .Assembly.GetTypes()
                .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)))
                .SelectMany(type => type.GetFields(Static))
                .Where(field => !field.IsLiteral && (!field.IsInitOnly || IsChangeable(field.GetValue(null))))
                .Select(field =>
                    $"{field.DeclaringType!.Name}.{field.Name.Split('<', '>').Last(part => part is not ("" or "k__BackingField"))}"
                )
                .Order(StringComparer.Ordinal)
        );
    }

    static bool IsChangeable(object? value) =>
        value is IDictionary { IsReadOnly: false } or IList { IsReadOnly: false, IsFixedSize: false };
}
