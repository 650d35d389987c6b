using kvo.api;

namespace kvo.server.quests;

/// <summary>What a win brought besides experience and gold.</summary>
public sealed class QuestReport
{
    public ResourceOrder[] First = [];
    public ResourceOrder[] AllStars = [];
    public ResourceOrder[] Clear = [];
}
