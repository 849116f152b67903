namespace Vantoq.Server.Tests;

public sealed class ProfileTests : IAsyncLifetime
{
    static readonly byte[] png = [0x89, .. "PNG"u8];
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    ServerSettings Settings(string json)
    {
        File.WriteAllText(Path.Combine(school.Folder, ServerSettings.FileName), json);
        return new(["--DataFolder", school.Folder]);
    }

    async Task Restart(string json)
    {
        school.Profile = Settings(json).Profile;
        await school.Server.DisposeAsync();
        await school.Start();
    }

    [Fact]
    public async Task Settings_hold_until_they_are_removed_from_the_file()
    {
        File.WriteAllBytes(Path.Combine(school.Folder, "oak.png"), png);
        await Restart(
            """{ "Maintenance": "Back at noon.", "SupportNumber": "+962 6 500-1234", "Logo": "oak.png", "SwitchedOff": ["levels", "Solutions", "TeachersSeeUserNames", "Help", "TeachersEditEvents", "TeachersCloseLessons"] }"""
        );
        File.WriteAllBytes(Path.Combine(school.Folder, SchoolFiles.Font), png);
        using var http = new HttpClient();
        var (salma, id) = await school.As("salma");
        var version = (await salma.Rows<VersionRow>("versioncheck2"))[0];
        Assert.Equal(ProgramVersion.Installed, version.Newest);
        Assert.Equal((true, "Back at noon.", true), (version.IsMaintained, version.MaintenanceMessage, version.HidesHelp));
        Assert.Equal(png, await http.GetByteArrayAsync(version.FontAddress, TestContext.Current.CancellationToken));
        var support = await salma.Rows(
            "generalget",
            ("tableName", SupportTables.General),
            ("columns", "phoneNumber"),
            ("cond", Conditions.SupportContact)
        );
        Assert.Equal("+96265001234", support[0][0]);
        Assert.Equal(
            png,
            await http.GetByteArrayAsync(
                (await salma.Rows<PupilRow>("getstudentinfo", ("stdID", id)))[0].LogoAddress,
                TestContext.Current.CancellationToken
            )
        );
        Assert.Equal(["0", "0"], (await Features(salma))[5..7]);
        var (huda, _) = await school.As("huda");
        Assert.Equal("", await huda.Ask("GetQusSolutions", ("qusIDs", "60")));
        foreach (var script in new[] { "InsertEvent", "InsertClosedSchoolLessons" })
            Assert.Equal("error: not allowed", await huda.Ask(script, ("schoolID", "1")));
        Assert.Equal("-", Assert.Single((await NamesFor("huda")).Distinct()));
        Assert.Contains("salma", await NamesFor("rania"));

        await Restart("{}");
        (salma, _) = await school.As("salma");
        var usual = (await salma.Rows<VersionRow>("versioncheck2"))[0];
        Assert.Equal((false, false), (usual.IsMaintained, usual.HidesHelp));
        Assert.Equal(["1", "1"], (await Features(salma))[5..7]);
        Assert.EndsWith("cedar.png", (await salma.Rows<PupilRow>("getstudentinfo", ("stdID", id)))[0].LogoAddress);
        Assert.NotEmpty(await (await school.As("huda")).Visitor.Rows("GetQusSolutions", ("qusIDs", "60")));
    }

    async Task<IEnumerable<string>> NamesFor(string staff)
    {
        var (visitor, id) = await school.As(staff);
        return (await visitor.Rows("getteacherstudentsinfo", ("parentid", id), ("startDate", "all"), ("endDate", "now")))
            .Where(row => row.Length > 4)
            .Select(row => new TaughtPupilRow(row).Username);
    }

    static async Task<string[]> Features(Visitor visitor) => (await visitor.Rows("tryToSchoolsFeatures", ("schoolid", "1")))[0];

    [Theory]
    [InlineData("SupportNumber", "call Mona")]
    [InlineData("SwitchedOff", "Levels, Homework")]
    [InlineData("Logo", "nowhere.png")]
    [InlineData("Logo", "settings.json")]
    public void What_programs_couldnt_show_is_refused(string name, string value) =>
        Assert.StartsWith(name, Assert.Throws<FormatException>(() => Settings($$"""{ "{{name}}": "{{value}}" }""").Profile).Message);
}
