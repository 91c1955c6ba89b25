/** Runs React Native's animations outside the JavaScript thread so that a busy screen can't stall them. */
export const useNativeDriver = true;
