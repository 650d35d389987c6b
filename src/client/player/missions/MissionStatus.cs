/*
 * Stages of a mission, compared as numbers with MissionItemState.Status.
 */
namespace kvo.client.player;

public enum MissionStatus { InProgress = 0, Achieved = 1, Received = 2 }
