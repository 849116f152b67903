namespace Vantoq.Server;

/// <summary>
/// Pupils' programs say what is right in an exam, and staff's program marks that again. Both stay stored, and only here it is settled which of them counts:
/// a practice and its answers always tell what counts, so that every list, report and file has the same mark.
/// </summary>
sealed class ExamMarking(Database db, long exam)
{
    /// <summary>So many attempts travel together.</summary>
    const int Together = 10;

    /// <summary>It was sent as right and earns nothing, if what was found counts.</summary>
    static readonly FormattableString isRefused = $"a.finding IN ({Finding.Wrong}, {Finding.NotAsked})";
    static readonly FormattableString sent = $"(a.is_correct OR {isRefused})", found = $"(a.is_correct AND NOT {isRefused})";
    /// <summary>What an attempt "t" is worth if these answers are right.</summary>
    static FormattableString Score(FormattableString right) => $"""
        (SELECT min(coalesce(sum(a.mark), 0), (SELECT coalesce(sum(mark), 0) FROM attempt_questions WHERE attempt_id = t.id))
            FROM practice_answers a WHERE a.practice_id = t.practice_id AND {right})
        """;

    /// <summary>
    /// Answers that were sent as right and that nobody has marked again, whichever version a pupil's program calls itself: anybody can write another one there.
    /// Only the version that has marked them surely sees the same as right, so a column names the others, and what was left alone comes back to it.
    /// It is the same with the version that has drawn the questions. The last columns tell what they were drawn from, and what others stand for.
    /// </summary>
    /// <param name="isWished">Also whatever else was left alone.</param>
    /// <param name="attempt">Only this one, also where another version has drawn its questions.</param>
    public List<Row> Open(string program, bool isWished, long? attempt = null)
    {
        FormattableString left = attempt != null ? (FormattableString)$"t.id = {attempt} AND a.is_correct AND {isOpen}"
            : isWished ? (FormattableString)$"a.is_correct AND {isOpen} AND a.finding <> {Finding.DrawnElsewhere}"
            : $"""
                a.is_correct AND (a.finding = {Finding.None} OR a.finding = {Finding.Elsewhere} AND t.program = {program}
                    OR a.finding = {Finding.DrawnElsewhere} AND t.drawn_by = {program})
                """;
        return db.Read($"""
            WITH open AS (
                SELECT t.id, t.practice_id, t.is_english, t.program, t.drawn_by, t.substitutes FROM exam_attempts t
                WHERE t.exam_id = {exam} AND EXISTS (SELECT 1 FROM practice_answers a WHERE a.practice_id = t.practice_id AND {left}))
            SELECT (SELECT count(*) FROM open WHERE id >= t.id), t.id, a.position, t.is_english, a.number, a.drawn_values, a.answer, a.method, t.program <> {program},
                t.drawn_by <> {program}, {Exam.Find(db, exam)?.Settings.Has(ExamOption.UseSameValuesForQus) == true}, t.substitutes,
                iif(t.drawn_by IS NULL, '', (
                    SELECT {drawnFrom} FROM attempt_questions WHERE attempt_id = t.id AND number = a.number AND seed <> 0)),
                iif(t.substitutes = 0 OR t.drawn_by IS NULL, '', (
                    SELECT {drawnFrom} FROM attempt_questions q WHERE attempt_id = t.id AND seed <> 0
                        AND (SELECT count(*) FROM attempt_questions WHERE attempt_id = t.id AND number = q.number AND position <= q.position)
                            > (SELECT count(*) FROM practice_answers WHERE practice_id = t.practice_id AND number = q.number)))
            FROM (SELECT * FROM open ORDER BY id LIMIT {Together}) t JOIN practice_answers a ON a.practice_id = t.practice_id
            WHERE {left} ORDER BY t.id, a.position
            """);
    }
    static readonly FormattableString drawnFrom = $"""
        group_concat(quote(replace(drawn_values, '\', '\\')) || ',' || quote(methods) || ',' || quote(CAST(seed AS TEXT)) || ',' || quote(CAST(number AS TEXT)), '?')
        """;
    /// <summary>Nobody has found yet whether an answer is right.</summary>
    static readonly FormattableString isOpen = $"a.finding NOT IN ({Finding.Right}, {Finding.Wrong}, {Finding.NotAsked})";

    /// <summary>Each answer is judged once, and then keeps what it is worth. What was sent goes on counting until somebody decides.</summary>
    public void Add(long attempt, long position, Finding finding) => db.Run($"""
        UPDATE practice_answers AS a SET finding = {finding}, mark = coalesce(
            (SELECT mark FROM attempt_questions WHERE attempt_id = {attempt} AND number = a.number ORDER BY position LIMIT 1), 0)
        WHERE practice_id = (SELECT practice_id FROM exam_attempts WHERE id = {attempt} AND exam_id = {exam}) AND position = {position}
            AND is_correct AND {isOpen}
        """);

    /// <summary>What was found, what was left alone or has yet to be marked again, and which attempts another version has marked.</summary>
    /// <param name="seen">Which attempts "t" the reader sees.</param>
    public List<Row> Found(string program, bool english, FormattableString seen) => db.Read($"""
        SELECT t.id, iif({english}, p.english_name, p.display_name), r.at,
            iif(sum({isRefused}), {Score(sent)}, r.score), iif(sum({isRefused}), {Score(found)}, r.score),
            sum({isRefused} AND NOT a.is_correct) > 0, sum(a.finding = {Finding.Wrong}) AS found_wrong, sum(a.finding = {Finding.NotDrawn}) AS not_drawn,
            sum(a.finding = {Finding.NoChoice}) AS no_choice, sum(a.finding = {Finding.Elsewhere}) AS elsewhere,
            sum(a.is_correct AND a.finding = {Finding.None}) AS unmarked,
            t.program <> {program} OR t.drawn_by <> {program} AND sum(a.finding = {Finding.Wrong}) = 0,
            sum(a.finding = {Finding.NotAsked}) AS not_asked, sum(a.finding = {Finding.DrawnElsewhere}) AS drawn_elsewhere,
            sum(a.finding = {Finding.InPlaceOfOthers}) AS in_place_of_others
        FROM exam_attempts t JOIN practices r ON r.id = t.practice_id JOIN accounts p ON p.id = t.pupil_id JOIN practice_answers a ON a.practice_id = r.id
        WHERE t.exam_id = {exam} AND {seen} GROUP BY t.id
        HAVING found_wrong OR not_drawn OR no_choice OR elsewhere OR unmarked OR not_asked OR drawn_elsewhere OR in_place_of_others ORDER BY 2, t.id
        """);

    /// <summary>The mark that was found counts, or again the one that was sent. There is no choice where nothing wrong was found.</summary>
    public void Choose(long attempt, bool isFound)
    {
        if (db.Run($"""
            UPDATE practice_answers AS a SET is_correct = {!isFound}
            WHERE practice_id = (SELECT practice_id FROM exam_attempts WHERE id = {attempt} AND exam_id = {exam}) AND {isRefused}
            """) == 0) return;
        db.Run($"""
            UPDATE practices AS r SET correct = (SELECT count(*) FROM practice_answers a WHERE a.practice_id = r.id AND a.is_correct),
                wrong = questions - (SELECT count(*) FROM practice_answers a WHERE a.practice_id = r.id AND a.is_correct),
                score = {Score($"a.is_correct")}
            FROM exam_attempts t WHERE t.id = {attempt} AND t.exam_id = {exam} AND r.id = t.practice_id
            """);
    }
}
