// Renders the animations of the tutorial and its intro video into app/static/video.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import sharp from 'sharp';

import { launchBrowser } from './browser.mjs';
import { toPng } from './draw.mjs';
import { intro, slides } from './tutorial-scenes.mjs';

const root = new URL('..', import.meta.url);
const folder = new URL('app/static/video/', root);

/**
 * The delay is in milliseconds: 36 frames of 80 ms make a loop of 2.88 seconds. The video below
 * has 120 frames at 30 per second, so it lasts 4 seconds.
 */
const ANIMATION = { frames: 36, delay: 80 };
const VIDEO = { frames: 120, rate: 30, width: 540, height: 1168 };

const drawFrame = (picture, width) => toPng(picture, width / picture.width);

const drawSlide = async (name, draw) => {
  // The progress passed to `draw` runs from 0 to 35/36 and never reaches 1. A scene that ends as
  // it starts thus doesn't show the same frame twice when the loop begins again.
  const frames = Array.from({ length: ANIMATION.frames }, (_, index) =>
    drawFrame(draw(index / ANIMATION.frames), 480),
  );
  // `loop: 0` repeats without end. Few colors, no dithering, and a tolerance for small changes
  // between frames keep the file small.
  const gif = await sharp(frames, { join: { animated: true } })
    .gif({ delay: ANIMATION.delay, loop: 0, colours: 48, dither: 0, interFrameMaxError: 6 })
    .toBuffer();
  writeFileSync(new URL(`${name}.gif`, folder), gif);
  console.log(`${name}.gif: ${Math.round(gif.length / 1024)} kB`);
};

/** Runs in the browser, because it can encode H.264. */
const encode = async ({ pictures, rate, width, height }) => {
  // `page.evaluate` sends this function to the page as text, so it can't use the imports or
  // constants of this module. Its data comes in the argument, and the library from a global of the
  // page.
  const { BufferTarget, CanvasSource, Mp4OutputFormat, Output } = globalThis.Mediabunny;
  const canvas = new OffscreenCanvas(width, height);
  const target = new BufferTarget();
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target });
  const source = new CanvasSource(canvas, { codec: 'avc', bitrate: 900_000 });
  output.addVideoTrack(source, { frameRate: rate });
  await output.start();
  for (const [index, picture] of pictures.entries()) {
    const image = await createImageBitmap(await (await fetch(picture)).blob());
    canvas.getContext('2d').drawImage(image, 0, 0, width, height);
    // Time and duration are in seconds: at 30 frames per second, frame 45 starts at 1.5 and lasts
    // 1/30.
    await source.add(index / rate, 1 / rate);
  }
  await output.finalize();
  // The bytes return to Node.js as a plain array of numbers, which `evaluate` can serialize.
  // `renderVideo` makes a Buffer of them.
  return Array.from(new Uint8Array(target.buffer));
};

const renderVideo = async () => {
  const pictures = Array.from(
    { length: VIDEO.frames },
    (_, index) =>
      `data:image/png;base64,${drawFrame(intro(index / VIDEO.frames), VIDEO.width).toString('base64')}`,
  );
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage();
    // Browsers offer the encoder only to secure pages, such as those of localhost.
    await page.route('http://localhost/', (route) =>
      route.fulfill({ contentType: 'text/html', body: '' }),
    );
    // The route above has to exist by now: it answers this request itself, so no server needs to
    // run.
    await page.goto('http://localhost/');
    const library = createRequire(import.meta.url).resolve('mediabunny');
    // The package's main file may be a module with imports. The bundle is a single file that works
    // as a script tag and provides the global `Mediabunny`.
    const bundle = library.replace(/dist\/.*$/, 'dist/bundles/mediabunny.cjs');
    await page.addScriptTag({ content: readFileSync(bundle, 'utf8') });
    const video = Buffer.from(await page.evaluate(encode, { pictures, ...VIDEO }));
    writeFileSync(new URL('onboarding_intro.mp4', folder), video);
    console.log(`onboarding_intro.mp4: ${Math.round(video.length / 1024)} kB`);
  } finally {
    await browser.close();
  }
};

// The folder must exist before the first slide is written, because `writeFileSync` doesn't create
// it.
mkdirSync(folder, { recursive: true });
for (const [name, draw] of Object.entries(slides)) await drawSlide(name, draw);
await renderVideo();
