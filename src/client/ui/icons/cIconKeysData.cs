namespace kvo.client.ui;

/// <summary>
/// What an icon stands for: a unit, an item, a reward. It names the kind of icon and the pictures, and it can be an
/// entry of long lists that are sorted and filtered. To write one, derive and fill in what is abstract here.
/// </summary>
public abstract class cIconKeysData(eIconType type) : IRecycleScrollNode, ISortData
{
    public static readonly Vector2 DEFAULT_ICON_SIZE = new(128f, 128f);

    const string DetailPath = "UI/Common/Common_SimpleDetailPopup.prefab";

    public eIconType IconType { get; protected set; } = type;
    public Vector2 IconSize { get; private set; } = DEFAULT_ICON_SIZE;
    public bool Selected { get; set; }

    /// <summary>Whether the list leaves it out.</summary>
    public bool Exclude { get; set; }

    /// <summary>Its position after sorting and filtering.</summary>
    public int IconPriority { get; set; }

    /// <summary>Whether it can be selected. If not, it is grey and ignores touches.</summary>
    public bool Selectable { get; set; } = true;

    public Vector2 GetNodeSize() => IconSize;
    public int GetLineSize() => 1;
    public void SetNodeSize(Vector2 size) => IconSize = size;

    // The paths of the pictures; null or empty for none.
    public abstract string? BackPath { get; }
    public abstract string? IconPath { get; }

    /// <summary>The picture of the unit without its costume.</summary>
    public virtual string? IconOriginPath => IconPath;
    public abstract string? FramePath { get; }
    public abstract string? EffectPath { get; }

    public abstract string IconName { get; }
    public abstract int RarityId { get; }
    public virtual bool IsExclude() => Exclude;

    /// <summary>The name, which is also the title of the small detail popup.</summary>
    public abstract string GetIconName();
    public abstract long GetPossNum();
    public abstract long GetMaxPossNum();
    public abstract string GetText();

    /// <summary>Whether it takes effect at once, so that the player can't own any.</summary>
    public virtual bool IsInstant => false;

    /// <summary>How many there were before the last change, for records that remember it.</summary>
    public virtual long GetNumAtInit() => 0;
    public virtual void SetNumAtInit(long n) { }

    /// <summary>Whether both records stand for the same thing.</summary>
    public abstract bool Equals(cIconKeysData? data);

    public virtual IComparable GetComparison(eSortType sortType, ISearchContext? searchContext) =>
        GetComparison(sortType);
    public abstract IComparable GetComparison(eSortType sortType);

    public virtual void ChangeIconType(eIconType type) { }

    /// <summary>Describes it in a popup.</summary>
    /// <param name="order">Adds to the order of the popup, over screens that lie above the usual ones.</param>
    /// <param name="onSetup">Can add buttons.</param>
    public void OpenSimpleDetailPage(int order = 0, Action<cIconKeysData, WindowSimpleDetailPage>? onSetup = null) =>
        WindowPageManager.Instance.OpenDialog<WindowSimpleDetailPage>(DetailPath, page =>
        {
            page.Setup(this);
            if (order != 0) page.Object.GetBelow<Canvas>()?.Order += order;
            onSetup?.Invoke(this, page);
        });
}
