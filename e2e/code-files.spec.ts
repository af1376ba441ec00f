import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';

import { expect, test } from '@playwright/test';

interface Module {
  /** Ids of the modules that it imports. */
  uses: readonly number[];
  /** Files to load for each module that it loads with `import()`, by module id. */
  loads: Readonly<Record<string, string | readonly string[]>>;
}

type Dependencies = readonly number[] | (Record<string, number> & { paths: Module['loads'] });

const CODE = '/_expo/static/js/web/';

const readModule = (dependencies: Dependencies): Module => {
  if (Array.isArray(dependencies)) return { uses: dependencies, loads: {} };
  const { paths, ...numbers } = dependencies as Exclude<Dependencies, readonly number[]>;
  return { uses: Object.values(numbers).filter((number) => !(number in paths)), loads: paths };
};

const readFile = (text: string): Map<number, Module> => {
  const modules = new Map<number, Module>();
  const __d = (_code: unknown, number: number, dependencies: Dependencies) =>
    modules.set(number, readModule(dependencies));
  runInNewContext(text, { __d, __r: () => undefined });
  return modules;
};

test('the files of each import() contain all code that it needs', () => {
  const page = process.env.NORVANE_PAGE!;
  const files = new Map(
    readdirSync(join(page, CODE))
      .filter((name) => name.endsWith('.js') && !name.includes('runtime'))
      .map((name) => [CODE + name, readFile(readFileSync(join(page, CODE, name), 'utf8'))]),
  );
  const startScripts = [
    ...readFileSync(join(page, 'index.html'), 'utf8').matchAll(/src="([^"]+)" defer/g),
  ];
  const start = startScripts.flatMap(([, name]) => files.get(name!) ?? []);

  const problems = [...files.values()].flatMap((modules) =>
    [...modules.values()].flatMap(({ loads }) =>
      Object.entries(loads).flatMap(([number, names]) => {
        const loaded = [names].flat().map((name) => files.get(name)!);
        const find = (id: number) => [...start, ...loaded].find((file) => file.has(id))?.get(id);
        const needed = new Set([Number(number)]);
        for (const moduleId of needed)
          for (const imported of find(moduleId)?.uses ?? []) needed.add(imported);
        const missing = [...needed].filter((id) => !find(id));
        return missing.length ? [`${[names].flat().at(-1)} lacks ${missing.length} modules`] : [];
      }),
    ),
  );
  expect(files.size).toBeGreaterThan(start.length);
  expect(problems).toEqual([]);
});
