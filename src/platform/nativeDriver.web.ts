/** Browsers have no native driver, and requesting one only logs warnings. */
export const useNativeDriver = false;
