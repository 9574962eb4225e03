// There is one world at a time, as in the game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
