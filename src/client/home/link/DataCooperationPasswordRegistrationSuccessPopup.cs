namespace kvo.client.home;

/// <summary>Shows the id and the password that the player has to write down for the new machine.</summary>
public sealed class DataCooperationPasswordRegistrationSuccessPopup : WindowCreatePage
{
    [Template] TextLabel playerIdText = null!;
    [Template] TextLabel passwordText = null!;

    public void Setup(string playerId, string password)
    {
        playerIdText.Text = playerId;
        passwordText.Text = password;
    }
}
