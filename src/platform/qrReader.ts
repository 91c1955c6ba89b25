// Only browsers need a library to read QR codes. On phones and tablets, expo-camera reads them.
export {};
