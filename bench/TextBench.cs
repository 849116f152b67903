/*
 * Times three kinds of text work in turn: reading a folder of content files, shaping an Arabic
 * text, and taking a fraction question from its limits to its answer. The inputs are prepared
 * before each call of MeasureTime, so their making is not part of the measured action.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vantoq.Bench;

sealed class TextBench : Measurement
{
    public override string Name => "texts";
    public override string Description => "terms, Arabic for plain texts, fraction questions";

    const string SampleText = "اشترى أحمد @x0@ @c0@ بسعر 3.50 JD للكتاب الواحد. كم دينارًا دفع ثمنًا للكتب كلها؟";

    static readonly JsonSerializerOptions unescapedJson = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    protected override void Measure(string[] options)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        Directory.CreateDirectory(Path.Combine(folder, "topics"));
        // Each file gets its own range of 45 keys: file 2 holds q90 to q134. No key occurs twice,
        // so the 300 files give 13,500 different terms.
        for (int file = 0; file < 300; file++)
            File.WriteAllText(
                Path.Combine(folder, "topics", $"{file}.json"),
                JsonSerializer.Serialize(
                    new
                    {
                        texts = Enumerable.Range(file * 45, 45).ToDictionary(i => $"q{i}", _ => new { ar = SampleText, en = SampleText }),
                    },
                    unescapedJson
                )
            );
        MeasureTime("13,500 terms in 300 files read", () => ContentTables.ReadAll(folder), limitMilliseconds: 100);
        Directory.Delete(folder, true);

        MeasureTime("a question text shaped", () => ArabicFixer.Fix(SampleText, false, false), 2000);

        List<Limitation> fraction = [new(0, 3), new(1, 9), new(2, 13)];
        var question = new FractionQuestion(
            "@f0@ + @f1@",
            0,
            1,
            [],
            [fraction, fraction],
            [new("0,2", "0,1", Rules.VarRules.Greater)],
            "#@f0@ + @f1@#",
            "#@f0@ ds+ @f1@#",
            "#@f0@ - @f1@#",
            "#@f0@ * @f1@#",
            "#@f0@ + @f1@,@r0@ impfrac @r0@#",
            "@f0@",
            0,
            0,
            null
        );
        MeasureTime(
            "a fraction question drawn, filled and worked out",
            () =>
            {
                // The three calls are one measured action on the same question object, so the
                // limit of .2 ms applies to their sum.
                question.getLimitations();
                question.prepareUI(null);
                question.getAnswer();
            },
            2000,
            limitMilliseconds: .2
        );
    }
}
