using KvoServerApiInterface.Core.Domain.System;

/// <summary>
/// Asks the platform for its nickname. Nothing sends it: no platform that we have answers it, so it has no body either.
/// </summary>
public class AndroidGetVantorNicknameRequest() : RequestBasic("/platform/player/nickname",
    typeof(AndroidGetVantorNicknameRequest),
    new Dictionary<int, Type> { [200] = typeof(ResponseBasic) })
{
    protected override void _ProcessResponse() => throw new NotImplementedException();
}
