// Tests don't run in parallel, because the program has static state that they share: a stage, preferences and a scene controller.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
