namespace kvo.client;

/// <summary>
/// Reports a few milestones of a player's progress. There is no service for that here: the only implementation writes
/// them into the log.
/// </summary>
public abstract class TrackingService
{
    static TrackingService? m_instance;

    protected abstract TrackingRequest TrackingRequest { get; }
    protected abstract void SendEventImpl(string eventId, IReadOnlyDictionary<string, string> parameters);
    protected abstract void StartImpl();

    public static void CreateInstance()
    {
        m_instance = new WithTracking();
        GameHost.AtEnd(static () => m_instance = null);
    }

    /// <summary>Begins to report, after asking the player where the platform requires that.</summary>
    public static void Start()
    {
        var instance = m_instance;
        instance?.TrackingRequest.Request(instance.StartImpl);
    }

    public static void SendLoginEvent() => Send("login");
    public static void SendRegistrationEvent() => Send("registration");
    public static void SendLevelAchievedEvent(int level) => Send("level_achieved", "level", $"{level}");
    public static void SendPushNotificationOpenedEvent(string campaignId) =>
        Send("opened_from_push", "content_id", campaignId);
    public static void SendTutorialCompletionEvent(int tutorialProgress) =>
        Send("tutorial_completion", "progress", $"{tutorialProgress}");

    static void Send(string eventId, string? key = null, string value = "")
    {
        var parameters = new Dictionary<string, string>();
        if (key != null) parameters[key] = value;
        m_instance?.SendEventImpl(eventId, parameters);
    }

    sealed class WithTracking : TrackingService
    {
        protected override TrackingRequest TrackingRequest { get; } = TrackingRequest.Instantiate();

        protected override void SendEventImpl(string eventId, IReadOnlyDictionary<string, string> parameters) =>
            Log.Info($"tracking: {eventId} "
                + string.Join(' ', parameters.Select(static entry => $"{entry.Key}={entry.Value}")));

        protected override void StartImpl() => Log.Info("tracking: started, JPY");
    }
}

/// <summary>Asks the player to allow tracking, on platforms that require it.</summary>
public abstract class TrackingRequest
{
    public abstract void Request(Action? onComplete);

    public static TrackingRequest Instantiate() => new NoTrackingRequest();

    sealed class NoTrackingRequest : TrackingRequest
    {
        public override void Request(Action? onComplete) => onComplete?.Invoke();
    }
}
