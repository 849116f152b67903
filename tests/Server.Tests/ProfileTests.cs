/*
 * Checks how the settings file in a school's data folder changes what the running server tells and
 * allows its clients. The main test writes the JSON, reads it through ServerSettings, gives the
 * resulting Profile to the fixture and restarts the server, so that the requests after it show the
 * effect. The refusal test needs no request: reading the profile must already fail.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of the settings file with which a school changes its logo, its support number and what is switched off.</summary>
public sealed class ProfileTests : IAsyncLifetime
{
    /// <summary>The first bytes of a PNG file.</summary>
    static readonly byte[] png = [0x89, .. "PNG"u8];
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    ServerSettings ReadSettings(string json)
    {
        // The whole file is replaced, so nothing from an earlier call remains. The second half of
        // the main test relies on this.
        File.WriteAllText(Path.Combine(school.Folder, ServerSettings.FileName), json);
        return new(["--DataFolder", school.Folder]);
    }

    async Task Restart(string json)
    {
        // The new server starts only after the old one is disposed. Accounts survive this, since
        // the folder stays, but the test signs in again after each restart.
        school.Profile = ReadSettings(json).Profile;
        await school.Server.DisposeAsync();
        await school.StartServer();
    }

    [Fact]
    public async Task Settings_hold_until_they_are_removed_from_the_file()
    {
        // The logo must exist before the settings are read, because a profile that names a missing
        // picture is refused.
        File.WriteAllBytes(Path.Combine(school.Folder, "oak.png"), png);
        await Restart(
            """{ "Maintenance": "Back at noon.", "SupportNumber": "+962 6 500-1234", "Logo": "oak.png", "SwitchedOff": ["levels", "Solutions", "TeachersSeeUserNames", "Help", "TeachersEditEvents", "TeachersCloseLessons"] }"""
        );
        // The font is put there while the server is already running, so the request for it also
        // shows that it needs no restart.
        File.WriteAllBytes(Path.Combine(school.Folder, SchoolFiles.FontName), png);
        using var http = new HttpClient();
        var (salma, id) = await school.SignIn("salma");
        var version = (await salma.FetchRows<VersionRow>("versioncheck2"))[0];
        Assert.Equal(ProgramVersion.Installed, version.NewestVersion);
        Assert.Equal((true, "Back at noon.", true), (version.IsUnderMaintenance, version.MaintenanceMessage, version.HidesHelp));
        Assert.Equal(png, await http.GetByteArrayAsync(version.FontAddress, TestContext.Current.CancellationToken));
        var support = await salma.FetchRows(
            "generalget",
            ("tableName", SupportTables.GeneralTable),
            ("columns", "phoneNumber"),
            ("cond", Conditions.SupportContact)
        );
        // Spaces and the hyphen are gone: "+962 6 500-1234" becomes "+96265001234".
        Assert.Equal("+96265001234", support[0][0]);
        Assert.Equal(
            png,
            await http.GetByteArrayAsync(
                (await salma.FetchRows<PupilRow>("getstudentinfo", ("stdID", id)))[0].SchoolLogoAddress,
                TestContext.Current.CancellationToken
            )
        );
        Assert.Equal(["0", "0"], (await FetchFeatures(salma))[5..7]);
        var (huda, _) = await school.SignIn("huda");
        Assert.Equal("", await huda.SendRequest("GetQusSolutions", ("qusIDs", "60")));
        foreach (var script in new[] { "InsertEvent", "InsertClosedSchoolLessons" })
            Assert.Equal("error: not allowed", await huda.SendRequest(script, ("schoolID", "1")));
        // Single after Distinct demands at least one pupil and the same "-" for each of them.
        Assert.Equal("-", Assert.Single((await FetchPupilNames("huda")).Distinct()));
        Assert.Contains("salma", await FetchPupilNames("rania"));

        // An empty object leaves out every setting. oak.png is still in the folder, but without
        // the setting the logo is cedar.png again.
        await Restart("{}");
        (salma, _) = await school.SignIn("salma");
        var usual = (await salma.FetchRows<VersionRow>("versioncheck2"))[0];
        Assert.Equal((false, false), (usual.IsUnderMaintenance, usual.HidesHelp));
        Assert.Equal(["1", "1"], (await FetchFeatures(salma))[5..7]);
        Assert.EndsWith("cedar.png", (await salma.FetchRows<PupilRow>("getstudentinfo", ("stdID", id)))[0].SchoolLogoAddress);
        Assert.NotEmpty(await (await school.SignIn("huda")).Client.FetchRows("GetQusSolutions", ("qusIDs", "60")));
    }

    async Task<IEnumerable<string>> FetchPupilNames(string staff)
    {
        var (client, id) = await school.SignIn(staff);
        // Rows with four fields or fewer are dropped before the rest are read as pupils.
        return (await client.FetchRows("getteacherstudentsinfo", ("parentid", id), ("startDate", "all"), ("endDate", "now")))
            .Where(row => row.Length > 4)
            .Select(row => new TaughtPupilRow(row).Username);
    }

    static async Task<string[]> FetchFeatures(TestClient client) => (await client.FetchRows("tryToSchoolsFeatures", ("schoolid", "1")))[0];

    /// <summary>
    /// The message must begin with the name of the faulty setting, so that a reader of the error
    /// can find it in the file.
    /// </summary>
    [Theory]
    [InlineData("SupportNumber", "call Mona")]
    [InlineData("SwitchedOff", "Levels, Homework")]
    [InlineData("Logo", "nowhere.png")]
    [InlineData("Logo", "settings.json")]
    public void Settings_that_programs_could_not_use_are_refused(string name, string value) =>
        Assert.StartsWith(name, Assert.Throws<FormatException>(() => ReadSettings($$"""{ "{{name}}": "{{value}}" }""").Profile).Message);
}
