// npm run check     types, lint rules, formatting, and file names
import { once } from 'node:events';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { installPackages, ROOT, run, startNpm } from './setup.mjs';

const EXTENSION = /(\.(web|native|ios|android))?\.[jt]sx?$/;

/** On a Mac and on Windows, `./ChosenBags` and `./chosenBags` import the same file. */
const hasClashingNames = () => {
  const names = new Map();
  for (const folder of ['app', 'backend', 'e2e', 'scripts'])
    for (const file of readdirSync(join(ROOT, folder), { recursive: true })) {
      const name = join(folder, file).replace(EXTENSION, '');
      const key = name.toLowerCase();
      names.set(key, new Set(names.get(key)).add(name));
    }
  const clashes = [...names.values()].filter(({ size }) => size > 1);
  for (const clash of clashes) console.error(`These differ only in case: ${[...clash].join(', ')}`);
  return clashes.length > 0;
};

await installPackages();
const [typeErrors] = await once(startNpm(['run', '-s', 'types']), 'exit');
process.exitCode =
  typeErrors ||
  run('oxlint', ['--deny-warnings']) ||
  run('prettier', ['--check', '--log-level', 'warn', '.']) ||
  Number(hasClashingNames());
