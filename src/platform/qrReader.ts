// expo-camera reads QR codes on devices. Only browsers need a library.
export {};
