// Most browsers have no `BarcodeDetector`, so provide the part of it that expo-camera uses. Without this, expo-camera
// would load a replacement from an outside server.
class QrDetector {
  async detect(picture: ImageBitmap) {
    const { default: readQrCode } = await import('jsqr');
    const { width, height } = picture;
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
    canvas.drawImage(picture, 0, 0);
    const code = readQrCode(canvas.getImageData(0, 0, width, height).data, width, height);
    if (!code) return [];

    const { topLeftCorner, topRightCorner, bottomRightCorner, bottomLeftCorner } = code.location;
    const cornerPoints = [topLeftCorner, topRightCorner, bottomRightCorner, bottomLeftCorner];
    const boundingBox = { ...topLeftCorner, width: 0, height: 0 };
    return [{ format: 'qr_code', rawValue: code.data, boundingBox, cornerPoints }];
  }
}

if (!('BarcodeDetector' in globalThis)) {
  Object.assign(globalThis, { BarcodeDetector: QrDetector });
}
