namespace Vantor.Sdk;

public delegate void TaskEventHandler(object sender, TaskEventArgs arguments);

/// <summary>A message of one of the platform's own views.</summary>
public sealed class TaskEventArgs(TaskEventClassType classType, TaskEventType eventType) : EventArgs
{
    public TaskEventClassType ClassType => classType;
    public TaskEventType EventType => eventType;
    public Dictionary<string, object?> Parameters { get; } = [];

    public object? Result => Parameters.GetValueOrDefault("result");
    public Exception? Error =>
        Parameters.TryGetValue("error", out object? text) ? new InvalidOperationException((string?)text) : null;
}

public enum TaskEventClassType
{
    ProfileDialog = 257,
    InviteDialog = 258,
    SettingDialog = 260,
    SupportDialog = 261,
    InquiryDialog = 262,
    Splash = 272,
    MainMenu = 273,
    RegisterProfile = 274,
}

public enum TaskEventType { Open = 257, Close = 258, Cancel = 259, Error = 260, Destroy = 261, Success = 262 }
