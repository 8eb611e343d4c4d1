/** Whether QR codes can be read yet. On phones, the camera can always read them. */
export const useIsQrReaderReady = () => true;
