/** Whether codes can be read yet. Phones can always do it with their camera. */
export const useReader = () => true;
