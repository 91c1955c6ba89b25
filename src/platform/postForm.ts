type PostOptions = { signal: AbortSignal; onProgress: (sent: number) => void };

/** Nothing moved for so long that nothing will any more. */
const longestSilence = 120_000;

/**
 * Posts a form, tells how much of it has left, from 0 to 1, and gives the answer's text. `fetch` tells no progress.
 * For requests without secrets alone: after a redirect the system repeats the headers on any host.
 */
export function postForm(
  address: string,
  form: FormData,
  { signal, onProgress }: PostOptions,
): Promise<string> {
  const request = new XMLHttpRequest();
  const cancel = () => request.abort();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const keepWaiting = () => {
    clearTimeout(timer);
    timer = setTimeout(cancel, longestSilence);
  };

  return new Promise<string>((resolve, reject) => {
    request.onload = () => resolve(request.responseText);
    request.onerror = () => reject(new Error('The form could not be sent'));
    request.onabort = () => reject(new Error('The form was given up'));
    request.upload.onprogress = ({ loaded, total }) => {
      keepWaiting();
      if (total > 0) onProgress(Math.min(1, loaded / total));
    };
    request.open('POST', address);
    request.setRequestHeader('Accept', 'application/json');
    signal.addEventListener('abort', cancel);
    keepWaiting();
    request.send(form);
    if (signal.aborted) cancel();
  }).finally(() => {
    clearTimeout(timer);
    signal.removeEventListener('abort', cancel);
  });
}
