namespace kvo.client.events;

public enum MissionStatus { InProgress = 0, Achieved = 1, Received = 2 }
