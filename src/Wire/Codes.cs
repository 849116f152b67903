namespace Vantoq.Wire;

public enum AccountType { Family = 1, Child, Pupil, Teacher, Supervisor, Administrator, AdministratorWithoutAdding }

public enum PracticeType { Lesson = 1, Revision, Exam, QuestionCheck, Preparation }

public enum PublishState { Hidden = -1, ComingSoon = 0, Published = 1 }

/// <summary>How hard a question is, and how far a pupil has come.</summary>
public enum Mastery { Basic = 1, Partial, Full, Advanced }

public enum ExamStatus { Active = 1, Stopped, Draft }
