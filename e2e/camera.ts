import { test as journey } from './journey';

interface Camera {
  /**
   * Shows an SVG of 1280 × 720 to the phone's camera, from the moment at which the camera opens.
   */
  showToCamera: (drawing: string) => Promise<void>;
}

export const PASSPORT = `
  <rect width="1280" height="720" fill="#e9edf3"/>
  <text x="60" y="120" font-size="34">PASAPORTE</text>
  <text x="480" y="200" font-size="30">RIVERA</text>
  <text x="480" y="260" font-size="30">ANA SOFIA</text>
  <g font-size="42">
    <text x="60" y="580" textLength="1160">P&lt;MEXRIVERA&lt;&lt;ANA&lt;SOFIA&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;</text>
    <text x="60" y="650" textLength="1160">G123456786MEX9001158F3108206&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;06</text>
  </g>`;

export const test = journey.extend<Camera>({
  showToCamera: async ({ browser, cameraImage }, provide) => {
    await provide(async (drawing) => {
      const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
      await page.setContent(
        `<body style="margin: 0"><svg width="1280" height="720" font-family="DejaVu Sans Mono, Courier New, monospace">${drawing}</svg>`,
      );
      await page.screenshot({ path: cameraImage, type: 'jpeg', quality: 90 });
      await page.close();
    });
  },
});
