/** A browser has no driver of its own; asking for one only fills the console. */
export const useNativeDriver = false;
