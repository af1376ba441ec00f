import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { launchBrowser } from '../scripts/browser.mjs';
import { test as journey } from './journey';

interface Camera {
  /** Draws what the phone's camera sees once it opens: SVG, 1280 by 720. */
  holdBeforeCamera: (drawing: string) => Promise<void>;
}

/** A journey on a phone with a camera. */
export const test = journey.extend<Camera, { picture: string }>({
  picture: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const folder = mkdtempSync(join(tmpdir(), 'norvane-camera-'));
      await provide(join(folder, 'picture.mjpeg'));
      rmSync(folder, { recursive: true });
    },
    { scope: 'worker' },
  ],

  browser: [
    async ({ picture }, provide) => {
      const browser = await launchBrowser({
        args: [
          '--use-fake-ui-for-media-stream',
          '--use-fake-device-for-media-stream',
          `--use-file-for-fake-video-capture=${picture}`,
        ],
      });
      await provide(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],

  holdBeforeCamera: async ({ browser, picture }, provide) => {
    await provide(async (drawing) => {
      const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
      await page.setContent(
        `<body style="margin: 0"><svg width="1280" height="720" font-family="monospace">${drawing}</svg>`,
      );
      await page.screenshot({ path: picture, type: 'jpeg', quality: 90 });
      await page.close();
    });
  },
});
