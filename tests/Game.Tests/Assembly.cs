// The engine's services are static, so tests of one process run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
