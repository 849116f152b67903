namespace Vantoq.Server;

/// <summary>Answers the program's requests from a database of its own.</summary>
public static class SchoolServer;
