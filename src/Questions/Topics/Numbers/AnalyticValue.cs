namespace Vantoq.Questions.Topics;

/// <summary>The expanded form of a large number, in which one part is missing.</summary>
public sealed class AnalyticValue : TopicQuestion
{
    string number = "",
        sum = "";

    protected override void Draw()
    {
        number = $"{Between(1, 9)}{Between(0, 9)}{Between(0, 99999):00000}"[..Between(6, 7)];
        var places = Enumerable.Range(0, number.Length).Where(place => number[place] != '0').ToList();
        var missing = places[Math.Min(Between(1, 2), places.Count - 1)];
        sum = string.Join(" + ", places.Select(place => place == missing ? "\u25FB" : Part(place)));
    }

    protected override void Store(StoredValues stored) => stored.Text(ref number).Text(ref sum);

    string Part(int place) => number[place] + new string('0', number.Length - 1 - place);

    protected override void Show()
    {
        var parts = Enumerable.Range(0, number.Length).Where(place => number[place] != '0').Select(Part).ToList();
        var right = double.Parse(parts.Except(sum.Split(" + ")).First(), NumberText.Culture);
        x = [double.Parse(number, NumberText.Culture)];
        Ask("q10", number, sum);
        Answer(right, right * 10, right / 10, right * 100);
    }
}
