import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import type { Page } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

import { expect } from './journey';

const { resolve } = createRequire(`${process.cwd()}/`);

const FIELDS = {
  format: 2,
  name: 20,
  electronicTicket: 1,
  pnr: 7,
  from: 3,
  to: 3,
  carrier: 3,
  flight: 5,
  dayOfYear: 3,
  cabin: 1,
  seat: 4,
  sequence: 5,
  status: 1,
  sizeOfOptionalPart: 2,
};

type BoardingCode = Record<keyof typeof FIELDS, string>;

const parse = (text: string): BoardingCode => {
  let end = 0;
  const fields = Object.entries(FIELDS).map(([name, size]) => {
    end += size;
    return [name, text.slice(end - size, end).trim()];
  });
  expect(text).toHaveLength(end);
  return Object.fromEntries(fields);
};

export const scanBoardingCode = async (page: Page): Promise<BoardingCode> => {
  const { buffer } = readFileSync(resolve('zxing-wasm/reader/zxing_reader.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: buffer as ArrayBuffer } });
  let texts: string[] = [];
  await expect(async () => {
    const codes = await readBarcodes(new Uint8Array(await page.screenshot()));
    texts = codes.map(({ text }) => text);
    expect(texts).toHaveLength(1);
  }).toPass({ timeout: 30_000 });
  return parse(texts[0]!);
};
