/** Whether codes can be read yet; a phone's camera reads them itself. */
export const useReader = () => true;
