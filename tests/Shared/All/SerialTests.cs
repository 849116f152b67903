// The tests of a project don't run in parallel, because they share the program's static state: a stage, preferences and a scene controller.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
