import { isDevelopmentBuild, getReachableUrl, getRealUrl } from './getReachableUrl';

/**
 * Patches the global network functions so that they send forms with the right headers and, in development builds, send
 * all requests through the gateway. Call this once, before the app loads. All other code can then use the real URLs.
 */
export function patchNetworkApis() {
  globalThis.fetch = withFixedFormHeaders(globalThis.fetch);
  if (!isDevelopmentBuild) return;
  globalThis.fetch = throughGateway(globalThis.fetch);

  const { open } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
    const [method, address, ...rest] = args;
    return Reflect.apply(open, this, [method, getReachableUrl(String(address)), ...rest]);
  };

  globalThis.WebSocket = class extends WebSocket {
    constructor(address: string | URL, protocols?: string | string[]) {
      super(getReachableUrl(String(address)), protocols);
    }
  };
}

type Fetch = typeof globalThis.fetch;

function throughGateway(fetch: Fetch): Fetch {
  return async (input, options) => {
    const response =
      input instanceof Request
        ? await fetch(new Request(getReachableUrl(input.url), input), options)
        : await fetch(getReachableUrl(String(input)), options);
    Object.defineProperty(response, 'url', { value: getRealUrl(response.url) });
    return response;
  };
}

/**
 * Removes a "multipart/form-data" header that the caller has set. It lacks the boundary between the fields, so the
 * service couldn't read the form.
 */
function withFixedFormHeaders(fetch: Fetch): Fetch {
  return (input, options) => {
    if (!(options?.body instanceof FormData)) return fetch(input, options);
    const headers = new Headers(options.headers);
    if (headers.get('Content-Type')?.trim().toLowerCase() === 'multipart/form-data') {
      headers.delete('Content-Type');
    }
    return fetch(input, { ...options, headers });
  };
}
