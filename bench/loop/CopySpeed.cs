/*
 * Times copying and destroying a template of 200 objects, followed by a frame, where each child's
 * part points to the root's part and the root's part lists all of them.
 */
namespace kvo.bench.loop;

/// <summary>Copying a template of 200 objects, with references inside.</summary>
sealed class CopySpeed : Measurement
{
    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost();
        var template = SceneObject.NewTemplate("Page");
        var page = template.Add<Part>();
        for (int i = 1; i < 200; i++)
        {
            var child = SceneObject.NewTemplate($"Part {i}");
            // Every tenth object, from 1 on, goes directly below the root, and the nine after it
            // become children of that one: 12 to 20 all hang below 11. The tree is therefore wide
            // and only two levels deep under the root.
            child.SetParent(i % 10 == 1 ? template : template.Children[^1]);
            var part = child.Add<Part>();
            part.m_top = page;
            page.m_parts.Add(part);
        }
        double copied = Fastest(() =>
        {
            template.Copy().Destroy();
            host.Frame();
        }, rounds: 200);
        yield return new Result("copying 200 objects", copied * 1000, "ms", Most: 0.3);
    }

    sealed class Part : Component
    {
        [Template] public Part? m_top;
        [Template] public List<Part> m_parts = [];
        [Template] public string m_text = "text";
        [Template] public Vector2 m_offset = Vector2.One;
    }
}
