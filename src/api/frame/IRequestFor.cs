using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api;

/// <summary>Names the data of a successful reply, so that the sender of a request needn't.</summary>
public interface IRequestFor<TRequest, TData> : IRequestOkv
    where TRequest : class, IRequestFor<TRequest, TData> where TData : class;
