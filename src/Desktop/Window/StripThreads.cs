namespace Marrowvale.Desktop.Window;

/// <summary>
/// Threads that share a frame's work with the one that asks. Those of the runtime's pool are busy while an island loads.
/// </summary>
internal sealed class StripThreads : IDisposable
{
    private readonly SemaphoreSlim _started = new(0);
    private readonly int _count = Math.Max(1, Environment.ProcessorCount - 1);
    private volatile Job? _job;
    private volatile bool _isOver;

    public StripThreads()
    {
        for (var i = 0; i < _count; i++)
        {
            new Thread(Help) { IsBackground = true, Name = "Strips" }.Start();
        }
    }

    /// <summary>Calls it for each number below the count, on any of the threads, and returns when all is done.</summary>
    public void Run(int count, Action<int> work)
    {
        var job = new Job(count, work);
        _job = job;
        _started.Release(Math.Min(_count, count - 1));
        job.Help();
        job.Wait();
        _job = null;
    }

    public void Dispose()
    {
        _isOver = true;
        _started.Release(_count);
    }

    private void Help()
    {
        while (!_isOver)
        {
            _started.Wait();
            // Whoever wakes too late finds nothing left to do.
            _job?.Help();
        }
    }

    private sealed class Job(int count, Action<int> work)
    {
        private readonly ManualResetEventSlim _done = new();
        private int _next = -1;
        private readonly int _count = count;
        private int _left = count;

        public void Help()
        {
            while (Interlocked.Increment(ref _next) is var part && part < _count)
            {
                work(part);
                if (Interlocked.Decrement(ref _left) == 0)
                {
                    _done.Set();
                }
            }
        }

        public void Wait() => _done.Wait();
    }
}
