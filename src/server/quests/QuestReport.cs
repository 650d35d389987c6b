using kvo.api;

namespace kvo.server.quests;

/// <summary>The rewards of a victory besides experience and gold.</summary>
public sealed class QuestReport
{
    public ResourceOrder[] First = [];
    public ResourceOrder[] AllStars = [];
    public ResourceOrder[] Clear = [];
}
