export const network = {
  isConnected: async () => navigator.onLine,
  watch(tell: (isConnected: boolean) => void) {
    const look = () => tell(navigator.onLine);
    window.addEventListener('online', look);
    window.addEventListener('offline', look);
    look();
    return () => {
      window.removeEventListener('online', look);
      window.removeEventListener('offline', look);
    };
  },
};
