// How the page's code is cut into files, and when they load. Both differ from what Expo's bundler does
// by itself, and concern browsers only: a device has all code in one file.
const naming = require('@expo/metro-config/build/serializer/computeChunkFilenames');
const { Chunk, getSortedModules } = require('@expo/metro-config/build/serializer/serializeChunks');

// The bundler writes one file for the start, one for each import(), and one for what several of those
// share. It has the page load that one before anything runs, though it grows with every screen. Here it
// loads with the first screen that uses it: the address of such a screen is a list of both files, which
// app/config/startup/codeFiles.web.ts loads in turn.

/** A file that uses less than this of the shared one, in bytes, has a copy of it instead. */
const SMALL = 20_000;

const isShared = ({ name }) => name === '/__common.js';
const sharedFileOf = (chunk) => [...chunk.requiredChunks].find(isShared);
const sizeOf = (modules) =>
  modules.reduce((size, { output }) => size + output[0].data.code.length, 0);

/** All that a file's entries use, directly and through others; what only those of `left` use is left out. */
const findUsed = ({ entries, graph }, left = []) => {
  const seen = new Set(entries);
  for (const { dependencies } of seen) {
    for (const { absolutePath, data } of dependencies.values()) {
      const imported = graph.dependencies.get(absolutePath);
      if (imported && !left.includes(imported) && !data.data.asyncType) seen.add(imported);
    }
  }
  return seen;
};

const loadSharedFileWhenUsed = (chunks) => {
  const shared = chunks.find(isShared);
  if (!shared) return;
  shared.isAsync = true;
  for (const chunk of chunks) {
    if (!chunk.isAsync) chunk.requiredChunks.delete(shared);
    else if (chunk !== shared) {
      const used = [...findUsed(chunk)].filter((module) => shared.deps.has(module));
      if (sizeOf(used) > SMALL) chunk.requiredChunks.add(shared);
      else for (const module of used) chunk.deps.add(module);
    }
  }
};

/** Gives modules of the start's file a file of their own, which loads after those of `required`. */
const moveOut = (chunks, chunk, { name, modules, required }) => {
  const other = new Chunk(name, modules, chunk.graph, chunk.options, false, true);
  other.requiredChunks = new Set(required);
  for (const module of modules) chunk.deps.delete(module);
  chunks.add(other);
  return other;
};

/** What is first used when the host stands: the start of the app, and all that the host draws then. */
const LATER = ['app/config/startup/Main.ts', 'app/platform/navigation/OpenScreens.tsx'];

/**
 * Gives the code from `LATER` on a file of its own. A browser runs what comes before while this is still
 * coming in; app/config/startup/entry.tsx waits for it.
 */
const splitStart = (chunks, entry) => {
  const later = LATER.map((file) => [...entry.deps].find(({ path }) => path.endsWith(file)));
  if (later.includes(undefined))
    throw new Error(`Not all of ${LATER} is there to cut the start at`);
  const first = findUsed(entry, later);
  const modules = [...entry.deps].filter((module) => !first.has(module));
  const required = [...entry.requiredChunks, entry];
  return moveOut(chunks, entry, { name: '/__main.js', modules, required });
};

/** Moves half of a file's code into one that loads before it: a browser compiles both at the same time. */
const halve = (chunks, chunk, name) => {
  const sorted = getSortedModules([...chunk.deps], chunk.options);
  let left = sizeOf(sorted) / 2;
  const modules = sorted.filter((module) => (left -= sizeOf([module])) < 0);
  const half = moveOut(chunks, chunk, { name, modules, required: chunk.requiredChunks });
  chunk.requiredChunks.add(half);
  return half;
};

/**
 * Nearly all functions of the start are called at once. Told so by the first line of a file, a browser
 * compiles them beside the page while the file is still coming in, and not one by one as they are called.
 */
const compileEarly = ({ deps, options }) => {
  const [first] = getSortedModules([...deps], options);
  const { data } = first.output[0];
  data.code = `//# allFunctionsCalledOnLoad\n${data.code}`;
  data.lineCount += 1;
};

const { precomputeChunkFilenames } = naming;
naming.precomputeChunkFilenames = (options) => {
  const { chunks } = options;
  const entry = [...chunks].find(({ isEntry }) => isEntry);
  if (entry.getPlatform() === 'web') {
    loadSharedFileWhenUsed([...chunks]);
    const main = splitStart(chunks, entry);
    const halves = [
      halve(chunks, entry, '/__index-half.js'),
      halve(chunks, main, '/__main-half.js'),
    ];
    for (const chunk of [entry, main, ...halves]) compileEarly(chunk);
  }
  return precomputeChunkFilenames(options);
};

// A file's name follows from its contents and those of the files whose names it holds.
const { getAsyncChunkTargets, getComputedPathsForAsyncDependencies } = Chunk.prototype;
Chunk.prototype.getAsyncChunkTargets = function (chunksByPath) {
  const targets = getAsyncChunkTargets.call(this, chunksByPath);
  for (const target of targets) {
    const shared = sharedFileOf(target);
    if (shared) targets.add(shared);
  }
  return targets;
};
Chunk.prototype.getComputedPathsForAsyncDependencies = function (chunksByPath, names) {
  const paths = getComputedPathsForAsyncDependencies.call(this, chunksByPath, names);
  for (const [module, address] of Object.entries(paths ?? {})) {
    const chunk = chunksByPath.get(module);
    const shared = sharedFileOf(chunk);
    if (shared) paths[module] = [address.replace(names.get(chunk), names.get(shared)), address];
  }
  return paths;
};
