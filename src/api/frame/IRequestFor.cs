using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api;

/// <summary>Says which data a successful answer brings, so that whoever sends the request needn't.</summary>
public interface IRequestFor<TRequest, TData> : IRequestOkv
    where TRequest : class, IRequestFor<TRequest, TData> where TData : class;
