/*
 * Checks that DataLinkPassword.Fault returns the message for the rule that a password breaks, and
 * null for a good one.
 */
namespace kvo.client.tests.account;

public sealed class DataLinkPasswordTests
{
    /// <summary>
    /// No password counts as too short. The line break at the end and the full-width digits have a
    /// permitted length, so they must fail by their characters.
    /// </summary>
    [Theory]
    [InlineData(null, eMessage.DATA_COOPERATION_PASSWORD_TOO_SHORT)]
    [InlineData("abcdefg", eMessage.DATA_COOPERATION_PASSWORD_TOO_SHORT)]
    [InlineData("abcdefghijklm", eMessage.DATA_COOPERATION_PASSWORD_TOO_LONG)]
    [InlineData("abcd_fgh", eMessage.DATA_COOPERATION_PASSWORD_INVALID_CHARACTER)]
    [InlineData("abcdefgh\n", eMessage.DATA_COOPERATION_PASSWORD_INVALID_CHARACTER)]
    [InlineData("１２３４５６７８", eMessage.DATA_COOPERATION_PASSWORD_INVALID_CHARACTER)]
    [InlineData("abcd1234", null)]
    public void A_password_has_8_to_12_plain_letters_and_digits(string? password, eMessage? fault) =>
        Assert.Equal(fault, DataLinkPassword.Fault(password));
}
