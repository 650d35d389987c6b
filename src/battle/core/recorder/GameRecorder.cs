namespace kvo.battle;

/// <summary>Records the player's commands with their steps, or executes those of a recorded battle.</summary>
public sealed partial class GameRecorder
{
    readonly GameSystem m_battle;
    readonly List<GameRecordData> m_records = [];
    readonly Queue<GameRecordData> m_reproduction = [];
    int m_pauses;

    public GameRecorder(GameSystem battle)
    {
        m_battle = battle;
        IsReplay = battle.Setup.Log is not null;
        foreach (var record in battle.Setup.Log?.Records ?? []) m_reproduction.Enqueue(record);
    }

    public bool IsReplay { get; }

    public bool IsRecording => !IsReplay && m_pauses == 0;

    public IReadOnlyList<GameRecordData> Records => m_records;

    /// <summary>
    /// Commands of the recording that the battle has refused. Only a unit that couldn't be sent in the live battle
    /// either may be among them; all other commands are recorded after they were accepted.
    /// </summary>
    public List<string> Failures { get; } = [];

    /// <summary>Pauses the recording while a skill is only tried.</summary>
    public void Pause() => m_pauses++;

    public void Resume() => m_pauses = Math.Max(0, m_pauses - 1);

    public void Add(eUserRecordType type, params string[] param)
    {
        if (!IsRecording) return;

        var record = type.CreateRecordData(m_battle.GameTime, param)
            ?? throw new ArgumentException($"No command is called {type}.");
        m_records.Add(record);
        ReportToObserver(record);
    }

    /// <summary>Executes the commands that are due. True when one of them ends the step.</summary>
    public bool Play()
    {
        while (m_reproduction.TryPeek(out var record) && record.FrameTime <= m_battle.GameTime)
        {
            m_reproduction.Dequeue();
            if (record.ActAction(m_battle)) return true;
        }
        return false;
    }

    internal void ReportFailure(string what) => Failures.Add($"step {m_battle.GameTime}: {what}");
}
