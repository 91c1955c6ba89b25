import { fromBase64, toBase64 } from '../base64';
import type { FormPart } from '../hostFunctions';
import type { Modules, ReactNativeContext } from '../reactNativeModules';

type RequestBody = {
  string?: string;
  base64?: string;
  formData?: {
    fieldName: string;
    headers: Record<string, string>;
    string?: string;
    uri?: string;
  }[];
};

/** Simulates the native part of `XMLHttpRequest`. */
export function networkModules({ outside, runtime: { emit }, files }: ReactNativeContext): Modules {
  const part = ({
    fieldName,
    headers,
    string = '',
    uri,
  }: NonNullable<RequestBody['formData']>[0]): FormPart => ({
    fieldName,
    headers,
    content: uri ? files.read(uri) : string,
  });
  return {
    Networking: {
      sendRequest(
        method: string,
        url: string,
        id: number,
        headers: [string, string][],
        { string, base64, formData }: RequestBody,
        responseType: string,
      ) {
        const parts = formData?.map(part);
        const body = base64 === undefined ? string : fromBase64(base64);
        outside.request({ method, url, headers, body, parts }, (reply) => {
          if ('error' in reply) return emit('didCompleteNetworkResponse', [id, reply.error, false]);
          if (parts) emit('didSendNetworkData', [id, 1, 1]);
          const { status, bytes } = reply;
          emit('didReceiveNetworkResponse', [
            id,
            status,
            Object.fromEntries(reply.headers),
            reply.url,
          ]);
          const data = responseType === 'base64' ? toBase64(bytes) : outside.decode(bytes);
          emit('didReceiveNetworkData', [id, data]);
          emit('didCompleteNetworkResponse', [id, null]);
        });
      },
    },
    // Every web socket fails, so the app runs without a realtime connection.
    WebSocketModule: {
      connect: (_url: string, _protocols: unknown, _options: unknown, id: number) =>
        emit('websocketFailed', { id, message: 'There are no sockets' }),
    },
  };
}
