/**
 * Reads the browser's own online flag, both on request and whenever an event announces a change.
 */
export const network = {
  isConnected: async () => navigator.onLine,
  watch(onChange: (isConnected: boolean) => void) {
    const report = () => onChange(navigator.onLine);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    // The events fire only on changes, so the current state is reported here.
    report();
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
};
