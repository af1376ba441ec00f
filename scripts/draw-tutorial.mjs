// Draws the tutorial's moving pictures and its intro film into app/static/video.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import sharp from 'sharp';

import { launchBrowser } from './browser.mjs';
import { toPng } from './draw.mjs';
import { intro, slides } from './tutorial-scenes.mjs';

const root = new URL('..', import.meta.url);
const folder = new URL('app/static/video/', root);

const ROUND = { frames: 36, delay: 80 };
const FILM = { frames: 120, rate: 30, width: 540, height: 1168 };

/** A picture so many pixels wide. */
const drawFrame = (picture, pixels) => toPng(picture, pixels / picture.width);

const drawSlide = async (name, draw) => {
  const frames = Array.from({ length: ROUND.frames }, (_, index) =>
    drawFrame(draw(index / ROUND.frames), 480),
  );
  const gif = await sharp(frames, { join: { animated: true } })
    .gif({ delay: ROUND.delay, loop: 0, colours: 48, dither: 0, interFrameMaxError: 6 })
    .toBuffer();
  writeFileSync(new URL(`${name}.gif`, folder), gif);
  console.log(`${name}.gif: ${Math.round(gif.length / 1024)} kB`);
};

/** Runs in the browser, which has the encoder that phones and browsers understand. */
const encode = async ({ pictures, rate, width, height }) => {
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
    await source.add(index / rate, 1 / rate);
  }
  await output.finalize();
  return Array.from(new Uint8Array(target.buffer));
};

const drawFilm = async () => {
  const pictures = Array.from(
    { length: FILM.frames },
    (_, index) =>
      `data:image/png;base64,${drawFrame(intro(index / FILM.frames), FILM.width).toString('base64')}`,
  );
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage();
    // The encoder works on local pages and on none without an address.
    await page.route('http://localhost/', (route) =>
      route.fulfill({ contentType: 'text/html', body: '' }),
    );
    await page.goto('http://localhost/');
    const library = createRequire(import.meta.url).resolve('mediabunny');
    const bundle = library.replace(/dist\/.*$/, 'dist/bundles/mediabunny.cjs');
    await page.addScriptTag({ content: readFileSync(bundle, 'utf8') });
    const film = Buffer.from(await page.evaluate(encode, { pictures, ...FILM }));
    writeFileSync(new URL('onboarding_intro.mp4', folder), film);
    console.log(`onboarding_intro.mp4: ${Math.round(film.length / 1024)} kB`);
  } finally {
    await browser.close();
  }
};

mkdirSync(folder, { recursive: true });
for (const [name, draw] of Object.entries(slides)) await drawSlide(name, draw);
await drawFilm();
