/*
 * Takes a serial code, sends it to the server and shows either the rewards of its campaign or the
 * reason for the refusal. OnInput tidies the text and ShowButton blocks OK while the field is
 * empty. OnOk runs UseSerialCode, which waits for the reply, looks up the campaign by its code and
 * chooses between the two result popups. Both call ClearInput, so the next code starts from an
 * empty field.
 */
using System.Collections;
using ServerData;

namespace kvo.client.home;

/// <summary>Accepts a code from outside of the game, and shows what it has brought.</summary>
public sealed class SerialCodePopup : WindowCreatePage
{
    [Template] PopupInputField serialCodeInput = null!;
    [Template] ExpandButton okButton = null!;

    public static void Open() => WindowPageManager.Instance.OpenDialog<SerialCodePopup>(
        "UI/SerialCode/SerialCodePopup.prefab", popup => popup.Setup(), onlyOnce: true);

    /// <summary>Clears the field if the text can't be a code. Such a text is never sent to the server.</summary>
    public void OnInput()
    {
        string code = cTextUtl.ReadCode(serialCodeInput.Value);
        // One wrong character drops the whole text: AB-12 stays, AB_12 leaves an empty field. Only
        // ASCII letters, digits and hyphens pass.
        serialCodeInput.Value = code.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '-')
            ? code : "";
        ShowButton();
    }

    public void OnOk() => StartRoutine(UseSerialCode());

    void Setup()
    {
        serialCodeInput.Setup(eMessage.SERIAL_CODE_INPUT, eMessage.SERIAL_CODE_INPUT_NO_VALUE,
            eMessage.SERIAL_CODE_INPUT_WARNING);
        ShowButton();
    }

    void ShowButton() => okButton.AllowUnless(serialCodeInput.Value == "" ? eMessage.SERIAL_CODE_INPUT : null);

    IEnumerator UseSerialCode()
    {
        UseSerialCodeResponseData? reply = null;
        yield return ServerAccessManager.Instance.UseSerialCode(
            serialCodeInput.Value, data => reply = data, onError: null);
        // Without a reply there is no result to show, and the code stays in the field for another
        // try.
        if (reply == null) yield break;

        var campaign = SerialCodeDataBase.Instance.GetCampaignDataByCode(reply.campaignCode);
        // An error other than 0 is the number of a message, into which the campaign's name is put.
        if (reply.error != 0) ShowFailurePopup(cMessageExpand.GetMessage(reply.error, campaign.campaign_name));
        else ShowSuccessPopup(campaign);
    }

    void ShowSuccessPopup(cSerialCodeCampaignData campaign)
    {
        // Entries of the table without a category, a name or a positive count are left out, so
        // they neither show nor count for the choice between the single and the plural message.
        var rewards = campaign.reward_table.Rewards
            .Where(static reward => reward.Category.Length > 0 && reward.Name.Length > 0 && reward.Count > 0)
            .Select(static reward => (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name),
                reward.Count)).ToList();
        WindowPageRewardItemViewBase.Open(rewards,
            cMessageExpand.GetMessage(rewards.Count > 1
                ? eMessage.SERIAL_CODE_SUCCESS_MULTI_REWARDS : eMessage.SERIAL_CODE_SUCCESS_SINGLE_REWARD),
            WindowPageController.ParentType.Main, CanvasOrder.HomeRewards,
            popup => popup.AddStartCloseFunction(ClearInput));
    }

    void ShowFailurePopup(MessageData message) => WindowMessagePopupManager.BaseOkWindow(CanvasOrder.Top, message,
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_OK), ClearInput);

    void ClearInput()
    {
        // The result popup can outlast this one, whose field must not be touched after it is gone.
        if (IsAlive) serialCodeInput.Value = "";
    }
}
