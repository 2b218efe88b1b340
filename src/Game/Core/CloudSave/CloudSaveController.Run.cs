namespace Orvik.Core;

// What happens while the cloud is being talked to, and how long that may take.
public abstract partial class CloudSaveController
{
    /// <summary>One piece of work at the cloud. It is given up when it makes no progress for too long.</summary>
    private sealed class CloudRun(CloudSaveController sync, CloudTransfers cloud, bool yieldsToCampaign)
    {
        private const int LongestSeconds = 120;

        private Routine? _flow;
        private bool _hasFinished;
        private bool _wasStopped;

        public bool IsRunning => _flow is { IsRunning: true };

        /// <summary>Ends when a campaign opens.</summary>
        public bool YieldsToCampaign => yieldsToCampaign;

        public void Stop()
        {
            _wasStopped = true;
            _flow?.Stop();
        }

        /// <summary>Ends with the flow, or leaves it behind when that gets nowhere.</summary>
        public IEnumerator CoroutineSyncTimedOut(Func<CloudTransfers, IEnumerator> flow)
        {
            _flow = sync.Start(FlowRoutine(flow));
            string[] known = [];
            for (float still = 0, spent = 0; IsRunning; still += Clock.FrameTime, spent += sync.WaitingForUserInput ? 0 : Clock.FrameTime)
            {
                bool isGettingOn = sync.WaitingForUserInput || !known.SequenceEqual(cloud.CurrentRequests);
                if (isGettingOn) (known, still) = ([.. cloud.CurrentRequests], 0);
                if (still >= Patience || spent >= LongestSeconds)
                {
                    OrvikDebug.LogError("Timed out during ZorvConnect syncing or saving process!");
                    yield break;
                }
                yield return Wait.Frame;
            }
        }

        /// <summary>To be asked at the end of the watch.</summary>
        public SyncProblem FindProblem()
        {
            if (cloud.HasFailed) return cloud.Problem;
            if (_hasFinished) return SyncProblem.None;
            // What ends by itself before it has finished met an error, and only the disk throws any.
            return IsRunning || _wasStopped ? SyncProblem.NoAnswer : SyncProblem.Disk;
        }

        /// <summary>Who wants to play waits less for a cloud that doesn't even say what it has.</summary>
        private int Patience => sync.IsGlance && cloud.CurrentRequests.Contains(CloudSaveConstants.CLOUD_REQUEST_LIST)
            ? GLANCE_TIME_OUT
            : SYNCING_TIME_OUT;

        private IEnumerator FlowRoutine(Func<CloudTransfers, IEnumerator> flow)
        {
            yield return flow(cloud);
            _hasFinished = true;
        }
    }
}
