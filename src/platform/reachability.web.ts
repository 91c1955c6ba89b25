export const readReachability = async (): Promise<boolean | null> => navigator.onLine;

export function onReachabilityChange(listener: (isConnected: boolean | null) => void): () => void {
  const notify = () => listener(navigator.onLine);
  notify();
  window.addEventListener('online', notify);
  window.addEventListener('offline', notify);
  return () => {
    window.removeEventListener('online', notify);
    window.removeEventListener('offline', notify);
  };
}
