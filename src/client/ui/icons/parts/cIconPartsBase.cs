namespace kvo.client.ui;

/// <summary>
/// Short texts on an icon, such as a level or a count, by their kind. If several are shown, they are faded in turn.
/// </summary>
/// <typeparam name="T">The kinds.</typeparam>
public abstract class cIconPartsBase<T> : IconFadeBase where T : struct, Enum
{
    public sealed class IconObject : IconObjectFadeBase
    {
        T m_type;
        TextLabel? m_label;
        TextLabel? m_text;

        public T Type => m_type;
        public TextLabel? Label => m_label;
        public TextLabel? Text => m_text;
    }

    readonly List<IconObjectFadeBase> m_fadeObjects = [];
    List<IconObject>? m_iconObjects;

    public override List<IconObjectFadeBase> GetFadeObjects() => m_fadeObjects;

    /// <summary>All texts that the template has.</summary>
    protected abstract List<IconObject> GetObject();

    /// <summary>Shows a picture that only some icons have. It is loaded only when it changes.</summary>
    protected static void ShowBadge(ImageView image, ref string shown, string path, bool isShow)
    {
        image.Enabled = isShow && path.Length > 0;
        if (!image.Enabled || shown == path) return;

        shown = path;
        cImageUtl.LoadStockOfImageSprite(image, path);
    }

    public virtual void ShowStatus(T drawType, bool isShow, string? text, string? label)
    {
        m_iconObjects ??= GetObject();
        if (FindObject(drawType) is not { } found) return;

        found.Status = isShow;
        m_fadeObjects.Remove(found);
        if (isShow) m_fadeObjects.Add(found);
        found.Text?.Text = text ?? "";
        if (found.Label != null)
        {
            found.Label.Object.IsActive = !string.IsNullOrEmpty(label);
            found.Label.Text = label ?? "";
        }
        found.Obj.Object.IsActive = isShow;
        ShowInTurn();
    }

    public virtual void ClearStatus()
    {
        foreach (var shown in m_iconObjects ??= GetObject())
        {
            shown.Status = false;
            shown.Obj.Object.IsActive = false;
        }
        m_fadeObjects.Clear();
    }

    IconObject? FindObject(T type)
    {
        foreach (var entry in m_iconObjects!)
            if (EqualityComparer<T>.Default.Equals(entry.Type, type)) return entry;
        return null;
    }
}
