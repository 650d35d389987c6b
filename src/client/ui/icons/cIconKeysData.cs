namespace kvo.client.ui;

/// <summary>
/// What an icon stands for: a unit, a thing, a reward. It says which kind of icon shows it and with which pictures, and
/// is an entry of long lists and of their sorting. To write one: derive, and answer what is abstract here.
/// </summary>
public abstract class cIconKeysData(eIconType type) : IRecycleScrollNode, ISortData
{
    public static readonly Vector2 DEFAULT_ICON_SIZE = new(128f, 128f);

    const string DetailPath = "UI/Common/Common_SimpleDetailPopup.prefab";

    public eIconType IconType { get; protected set; } = type;
    public Vector2 IconSize { get; private set; } = DEFAULT_ICON_SIZE;
    public bool Selected { get; set; }

    /// <summary>Whether it is left out of the list.</summary>
    public bool Exclude { get; set; }

    /// <summary>Its place after sorting and filtering.</summary>
    public int IconPriority { get; set; }

    /// <summary>Whether it can be chosen. Otherwise it is grey, and touches do nothing.</summary>
    public bool Selectable { get; set; } = true;

    public Vector2 GetNodeSize() => IconSize;
    public int GetLineSize() => 1;
    public void SetNodeSize(Vector2 size) => IconSize = size;

    // Pictures by their paths; null or empty for none.
    public abstract string? BackPath { get; }
    public abstract string? IconPath { get; }

    /// <summary>The picture for icons that show a unit as it was at first.</summary>
    public virtual string? IconOriginPath => IconPath;
    public abstract string? FramePath { get; }
    public abstract string? EffectPath { get; }

    public abstract string IconName { get; }
    public abstract int RarityId { get; }
    public virtual bool IsExclude() => Exclude;

    /// <summary>The title of the small detail popup.</summary>
    public abstract string GetIconName();
    public abstract long GetPossNum();
    public abstract long GetMaxPossNum();
    public abstract string GetText();

    /// <summary>Whether it takes effect at once, so that nobody has any.</summary>
    public virtual bool IsInstant => false;

    /// <summary>How many there were before something changed, for records that remember it.</summary>
    public virtual long GetNumAtInit() => 0;
    public virtual void SetNumAtInit(long n) { }

    /// <summary>Whether the other record stands for the same thing.</summary>
    public abstract bool Equals(cIconKeysData? data);

    public virtual IComparable GetComparison(eSortType sortType, ISearchContext? searchContext) =>
        GetComparison(sortType);
    public abstract IComparable GetComparison(eSortType sortType);

    public virtual void ChangeIconType(eIconType type) { }

    /// <summary>Says in a popup what it is.</summary>
    /// <param name="order">Lifts the popup over screens that lie above the usual ones.</param>
    /// <param name="onSetup">Adds buttons.</param>
    public void OpenSimpleDetailPage(int order = 0, Action<cIconKeysData, WindowSimpleDetailPage>? onSetup = null) =>
        WindowPageManager.Instance.OpenDialog<WindowSimpleDetailPage>(DetailPath, page =>
        {
            page.Setup(this);
            if (order != 0 && page.Object.GetBelow<Canvas>() is { } canvas) canvas.Order += order;
            onSetup?.Invoke(this, page);
        });
}
