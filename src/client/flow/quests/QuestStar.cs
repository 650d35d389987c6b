namespace kvo.client.flow;

/// <summary>One of the stars that can be won in a quest.</summary>
public sealed class QuestStar
{
    public ImageView star = null!;
    public Sprite trying = null!;
    public Sprite complete = null!;

    public static void Show(QuestStar[] stars, int rank)
    {
        for (int i = 0; i < stars.Length; i++) stars[i].star.Sprite = i < rank ? stars[i].complete : stars[i].trying;
    }
}
