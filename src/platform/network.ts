import { isDevelopmentBuild, reach, real } from './reach';

/**
 * Puts the gateway between the app and every host. Called once, before the app loads, so that all
 * code below keeps the real addresses.
 */
export function installNetworkEdge() {
  globalThis.fetch = withWorkingForms(globalThis.fetch);
  if (!isDevelopmentBuild) return;
  globalThis.fetch = throughGateway(globalThis.fetch);

  const { open } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
    const [method, address, ...rest] = args;
    return Reflect.apply(open, this, [method, reach(String(address)), ...rest]);
  };

  globalThis.WebSocket = class extends WebSocket {
    constructor(address: string | URL, protocols?: string | string[]) {
      super(reach(String(address)), protocols);
    }
  };
}

type Fetch = typeof globalThis.fetch;

function throughGateway(fetch: Fetch): Fetch {
  return async (input, options) => {
    const response =
      input instanceof Request
        ? await fetch(new Request(reach(input.url), input), options)
        : await fetch(reach(String(input)), options);
    Object.defineProperty(response, 'url', { value: real(response.url) });
    return response;
  };
}

// A hand-set "multipart/form-data" names no boundary, and the service could not read the form.
function withWorkingForms(fetch: Fetch): Fetch {
  return (input, options) => {
    if (!(options?.body instanceof FormData)) return fetch(input, options);
    const headers = new Headers(options.headers);
    if (headers.get('Content-Type')?.trim().toLowerCase() === 'multipart/form-data') {
      headers.delete('Content-Type');
    }
    return fetch(input, { ...options, headers });
  };
}
