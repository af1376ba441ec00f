// Copies the files of the text recognition next to the page. The browser loads them from there, not
// from another server, when the camera opens for the first time.
const { copyFileSync, existsSync, mkdirSync } = require('node:fs');
const { basename, join } = require('node:path');

const ROOT = join(__dirname, '..');
const FOLDER = join(ROOT, 'public/text-reader');
const FILES = [
  'tesseract.js/dist/worker.min.js',
  'tesseract.js-core/tesseract-core-simd-lstm.wasm.js',
  '@tesseract.js-data/eng/4.0.0_best_int/eng.traineddata.gz',
];

mkdirSync(FOLDER, { recursive: true });
for (const file of FILES) {
  const copy = join(FOLDER, basename(file));
  if (!existsSync(copy)) copyFileSync(join(ROOT, 'node_modules', file), copy);
}
