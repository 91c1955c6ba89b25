export const isOnline = async (): Promise<boolean> => navigator.onLine;

export function onReachabilityChange(listener: (isOnline: boolean) => void): () => void {
  const tell = () => listener(navigator.onLine);
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
