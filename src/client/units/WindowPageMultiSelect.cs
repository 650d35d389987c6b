/*
 * Lets the player set an amount with a slider or with the count buttons, which Setup ties to each
 * other. The slider's handler writes each new amount straight into the material's data, updates
 * the number on the icon and then calls the caller's update function.
 */
namespace kvo.client.units;

/// <summary>Asks how many pieces of a material to use.</summary>
public sealed class WindowPageMultiSelect : kvo.ui.cWindowPageIncrementCount
{
    UnitCommonDataManager.MaterialData mMultiSelectDictionary = null!;
    Slider mMultiSelectSlider = null!;

    public void Setup(UnitCommonDataManager.MaterialData data, int maxValue, int iconPossess, cIconKeysData iconData,
        Action? updateFunction)
    {
        mMultiSelectDictionary = data;
        var dialog = Object.Find("Dialog")!;
        ItemIcon? icon = null;
        iconData.IconType.CreateIcon(iconData, made =>
        {
            icon = made as ItemIcon;
            if (icon == null || dialog.Find("Slot") is not { } slot) return;

            foreach (var old in slot.Children.ToArray()) old.Destroy();
            icon.Object.SetParent(slot);
            // ShowCount does nothing while there is no icon, so the first number is set here.
            ShowCount(0);
        });
        dialog.Find<TextLabel>("Name/Text")?.Text = cMessageExpand.GetText(eMessage.COMMON_MULTI_SELECT_MATERIAL_TITLE);

        mMultiSelectSlider = dialog.Find<Slider>("Bar")!;
        mMultiSelectSlider.Min = 0;
        mMultiSelectSlider.Max = maxValue;
        // A repeated Setup would otherwise leave the former handler, which would still call the
        // former caller's update function.
        mMultiSelectSlider.Changed.Clear();
        mMultiSelectSlider.Changed.Add(value =>
        {
            mMultiSelectDictionary.Num = (int)value;
            ShowCount((int)value);
            updateFunction?.Invoke();
        });
        mMultiSelectSlider.Value = 0;
        // The slider holds the amount: a new count goes to it, and what it then holds is returned
        // as a whole number.
        SetupCountOperation(0, 0, maxValue, count =>
        {
            mMultiSelectSlider.Value = count;
            return (int)mMultiSelectSlider.Value;
        });

        void ShowCount(int count) =>
            icon?.SetItemCount(eItemIconFaceType.Cost, ItemIcon.CountFormat.CountFour, count, iconPossess);
    }

    /// <summary>
    /// Nothing is handed over here, because the slider's handler has already stored the amount.
    /// </summary>
    public void OnDecision() => Close();
}
