type PostOptions = { signal: AbortSignal; onProgress: (sent: number) => void };

/** In milliseconds. An upload without progress for this long counts as failed. */
const stallTimeout = 120_000;

/**
 * Posts a form and returns the text of the response. Unlike `fetch`, it reports the progress, from 0 to 1. Only for
 * requests without secrets: after a redirect, the system sends the same headers to any host.
 */
export function postForm(
  address: string,
  form: FormData,
  { signal, onProgress }: PostOptions,
): Promise<string> {
  const request = new XMLHttpRequest();
  const cancel = () => request.abort();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const restartTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(cancel, stallTimeout);
  };

  return new Promise<string>((resolve, reject) => {
    request.onload = () => resolve(request.responseText);
    request.onerror = () => reject(new Error('The form could not be sent'));
    request.onabort = () => reject(new Error('The form was cancelled'));
    request.upload.onprogress = ({ loaded, total }) => {
      restartTimer();
      if (total > 0) onProgress(Math.min(1, loaded / total));
    };
    request.open('POST', address);
    request.setRequestHeader('Accept', 'application/json');
    signal.addEventListener('abort', cancel);
    restartTimer();
    request.send(form);
    if (signal.aborted) cancel();
  }).finally(() => {
    clearTimeout(timer);
    signal.removeEventListener('abort', cancel);
  });
}
