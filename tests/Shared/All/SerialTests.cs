// The program keeps one stage, one set of preferences and one scene controller, so its tests take turns.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
