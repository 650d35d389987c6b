using KvoServerApiInterface.Core.Domain.System;

/// <summary>
/// Asks the platform for the player's nickname there. Nothing sends it, because the present platform doesn't answer
/// it.
/// </summary>
public class AndroidGetVantorNicknameRequest() : RequestBasic("/platform/player/nickname",
    typeof(AndroidGetVantorNicknameRequest),
    new Dictionary<int, Type> { [200] = typeof(ResponseBasic) })
{
    protected override void _ProcessResponse() => throw new NotImplementedException();
}
