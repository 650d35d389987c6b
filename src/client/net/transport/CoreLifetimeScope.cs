using KvoServerApiInterface.Core.Domain.System;
using Microsoft.Extensions.DependencyInjection;

namespace kvo.client.net;

/// <summary>What the server client is made of, once for a running game.</summary>
public sealed class CoreLifetimeScope : IDisposable
{
    readonly ServiceProvider m_services = new ServiceCollection()
        .AddSingleton<Subject<LogEvent>>()
        .AddSingleton<Subject<FinishedRequest>>()
        .AddSingleton<Subject<IResponseOkv>>()
        .AddSingleton<IKvoServerRequestService, KvoServerRequestService>()
        .AddSingleton<IKvoServerResponseService, KvoServerResponseService>()
        .BuildServiceProvider();

    // Nobody asks for the one that only listens.
    public CoreLifetimeScope() => m_services.GetRequiredService<IKvoServerResponseService>();

    public IServiceProvider Container => m_services;

    public void Dispose() => m_services.Dispose();
}
