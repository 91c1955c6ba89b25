import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';

type Camera = { show: (picture: string) => Promise<void> };
type Code = 'custom_server' | 'plain_text' | 'private_board' | 'foreign_board';
declare const testCamera: Camera;

/** Replaces the camera with one that shows nothing until `showQrCode` is called. Call this before opening the page. */
export async function mockCamera(page: Page) {
  await page.context().grantPermissions(['camera']);
  await page.addInitScript(() => {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = 480;
    const context = canvas.getContext('2d')!;
    context.imageSmoothingEnabled = false;
    const picture = new Image();
    // The canvas delivers video frames only while something is drawn on it.
    setInterval(() => context.drawImage(picture, 0, 0, 480, 480), 100);
    navigator.mediaDevices.getUserMedia = async () => {
      const { state } = await navigator.permissions.query({ name: 'camera' });
      if (state === 'granted') return canvas.captureStream();
      Object.assign(window, { isCameraRefused: true });
      throw new Error('Permission denied');
    };

    const show = async (address: string) => {
      picture.src = address;
      await picture.decode();
    };
    Object.assign(window, { testCamera: { show } });
  });
}

/** Holds one of the QR codes in `codes/` in front of the camera. */
export async function showQrCode(page: Page, name: Code) {
  const picture = readFileSync(`e2e/codes/${name}.png`, 'base64');
  await page.evaluate((data) => testCamera.show(`data:image/png;base64,${data}`), picture);
}
