using KvoServerApiInterface.Core.Domain.System;
using Microsoft.Extensions.DependencyInjection;

namespace kvo.client.net;

/// <summary>The parts of the server client. They exist once for each running game.</summary>
public sealed class CoreLifetimeScope : IDisposable
{
    readonly ServiceProvider m_services = new ServiceCollection()
        .AddSingleton<Subject<LogEvent>>()
        .AddSingleton<Subject<FinishedRequest>>()
        .AddSingleton<Subject<IResponseOkv>>()
        .AddSingleton<IKvoServerRequestService, KvoServerRequestService>()
        .AddSingleton<IKvoServerResponseService, KvoServerResponseService>()
        .BuildServiceProvider();

    // This part only listens and is never asked for, so it has to be created explicitly.
    public CoreLifetimeScope() => m_services.GetRequiredService<IKvoServerResponseService>();

    public IServiceProvider Container => m_services;

    public void Dispose() => m_services.Dispose();
}
