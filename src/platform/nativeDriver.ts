/** The toolkit's animations run beside the script, where a busy screen cannot stall them. */
export const useNativeDriver = true;
