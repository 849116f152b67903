using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantoq.App.Tests;

/// <summary>Many pupils use the same computer in a day, and the program isn't restarted between them.</summary>
public sealed class NextUserTests
{
    const BindingFlags StaticFields = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Values of one user belong in a <see cref="PerUser{T}"/>. Other static fields may only hold values of the computer or the server, or values
    /// that are stored together with their user.
    /// </summary>
    [Fact]
    public void Screens_keep_no_data_of_one_user_for_the_next()
    {
        string[] permittedFields =
        [
            "AccountEmailHandler.askedSessionId",
            "AnswerMethodGroups.methodsByTerm",
            "ExamDraft.DraftsByAuthor",
            "ExamQuestionPool.choicesById",
            "FontBundleDownloadMgr.isFontLoaded",
            "LoginManager.demonstrationLogin",
            "LoginManager.typedForm",
            "MainSceneGui.IsDemonstration",
            "RememberMe.remember",
            "SchoolImageDownloader.runningDownloads",
            "SetDB.StartServer",
            "UserRolesAndPermissions.hasReadPermission",
            "UserRolesAndPermissions.hasWritePermission",
            "UserRolesAndPermissions.permission",
            "UserRolesAndPermissions.roleID",
        ];
        Assert.Equal(
            permittedFields,
            typeof(LoginManager)
                .Assembly.GetTypes()
                .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)))
                .SelectMany(type => type.GetFields(StaticFields))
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
