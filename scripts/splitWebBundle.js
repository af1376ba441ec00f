// How the page's code is cut into files, and when they load. Both differ from what Expo's bundler does
// by itself, and concern browsers only: a device has all code in one file.
const naming = require('@expo/metro-config/build/serializer/computeChunkFilenames');
const { Chunk, getSortedModules } = require('@expo/metro-config/build/serializer/serializeChunks');

// The bundler writes one file for the start, one for each import(), and one for what several of those
// share. It has the page load that one before anything runs, though it grows with every screen. Here it
// is cut into several, and each loads with the first screen that uses it: the address of such a screen is
// a list of files, which app/start/importModule.web.ts loads together.

/**
 * What is opened one after the other on a new phone, by the names of files that import() loads. What several of
 * them share lies with the first that uses it, so that nobody waits for the code of a later one.
 */
const STAGES = {
  kept: /persistence\/persistedState|start\/firstTab/,
  market: /start\/language-selection|app\/start\/contentRefresh/,
  privacy: /start\/privacy-policy/,
  pictures: /theme\/images/,
  introduction: /start\/onboarding-start/,
  'sign-in': /start\/welcome-login|general\/error-overlay/,
  tabs: /app\/start\/|analytics|pages\/(home|trips|passes|flight-status|profile\/(tab|my-profile))\//,
  travel: /pages\/(check-in|payment)\//,
  rest: /./,
};

/** A file that uses less than this of a shared one, in bytes, has a copy of it instead. */
const MIN_SHARED_BYTES = 5_000;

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

/** All that these modules load by import(). */
const findImported = (modules, graph) => {
  const imports = [...modules].flatMap(({ dependencies }) => [...dependencies.values()]);
  const loaded = imports.filter(({ data }) => data.data.asyncType);
  return new Set(loaded.map(({ absolutePath }) => graph.dependencies.get(absolutePath)));
};

/** The files that have to come beside a module's own, so that all it uses is there. */
const findSiblingChunks = (module, chunksByPath) => {
  const own = chunksByPath.get(module.path);
  const elsewhere = [...findUsed({ entries: [module], graph: own.graph })].filter(
    (one) => !own.deps.has(one),
  );
  const files = new Set(elsewhere.map(({ path }) => chunksByPath.get(path)));
  return [...files].filter(({ isAsync }) => isAsync);
};

/** Cuts the file of all that is shared into one for each stage, and answers them. */
const cutByStage = ({ chunks, chunksByPath }, shared) => {
  const { graph } = shared;
  const left = new Set(shared.deps);
  const imported = [...findImported(graph.dependencies.values(), graph)];
  return Object.entries(STAGES).flatMap(([stage, names]) => {
    const entries = imported.filter(({ path }) => names.test(path));
    const used = findUsed({ entries, graph });
    const modules = stage === 'rest' ? [...left] : [...used].filter((one) => left.has(one));
    // What a start waits for is one file, which comes as a whole or not at all.
    const file =
      stage === 'kept'
        ? chunksByPath.get(entries[0].path)
        : new Chunk(`/__${stage}.js`, [], graph, shared.options, true, true);
    for (const module of modules) {
      left.delete(module);
      file.deps.add(module);
      chunksByPath.set(module.path, file);
    }
    if (!modules.length) return [];
    chunks.add(file);
    return [file];
  });
};

const loadSharedFilesWhenUsed = (options) => {
  const { chunks, chunksByPath } = options;
  const shared = [...chunks].find(({ name }) => name === '/__common.js');
  if (!shared) return;
  chunks.delete(shared);
  const others = [...chunks];
  const files = cutByStage(options, shared);
  for (const chunk of others) chunk.requiredChunks.delete(shared);
  for (const chunk of chunks) {
    if (!chunk.isAsync) continue;
    const all = [...findUsed({ entries: chunk.deps, graph: chunk.graph })];
    for (const file of files) {
      const used = all.filter(({ path }) => chunksByPath.get(path) === file);
      if (sizeOf(used) < MIN_SHARED_BYTES) for (const module of used) chunk.deps.add(module);
    }
  }
};

/** Gives modules of the start's file a file of their own, which loads after those of `required`. */
const extractChunk = (chunks, chunk, { name, modules, required }) => {
  const other = new Chunk(name, modules, chunk.graph, chunk.options, false, true);
  other.requiredChunks = new Set(required);
  for (const module of modules) chunk.deps.delete(module);
  chunks.add(other);
  return other;
};

/** What is first used when the host stands: the start of the app, and all that the host draws then. */
const MAIN_CHUNK_ENTRIES = ['app/start/Main.ts', 'app/platform/navigation/OpenScreens.tsx'];

/**
 * Gives the code from `MAIN_CHUNK_ENTRIES` on a file of its own. A browser runs what comes before while this is still
 * coming in; app/start/entry.tsx waits for it.
 */
const extractMainChunk = (chunks, entry) => {
  const later = MAIN_CHUNK_ENTRIES.map((file) =>
    [...entry.deps].find(({ path }) => path.endsWith(file)),
  );
  if (later.includes(undefined))
    throw new Error(`Not all of ${MAIN_CHUNK_ENTRIES} is there to cut the start at`);
  const first = findUsed(entry, later);
  const modules = [...entry.deps].filter((module) => !first.has(module));
  const required = [...entry.requiredChunks, entry];
  return extractChunk(chunks, entry, { name: '/__main.js', modules, required });
};

/** Moves half of a file's code into one that loads before it: a browser compiles both at the same time. */
const halve = (chunks, chunk, name) => {
  const sorted = getSortedModules([...chunk.deps], chunk.options);
  let left = sizeOf(sorted) / 2;
  const modules = sorted.filter((module) => (left -= sizeOf([module])) < 0);
  const half = extractChunk(chunks, chunk, { name, modules, required: chunk.requiredChunks });
  chunk.requiredChunks.add(half);
};

/**
 * Nearly all functions of the start are called at once, and those of a screen as soon as somebody opens it. Told
 * so by the first line of a file, a browser compiles them beside the page while the file is still coming in, and
 * not one by one as they are called. Of the hundreds of pictures few are ever shown.
 */
const compileEarly = ({ name, deps, options }) => {
  if (name === '/__pictures.js') return;
  const [first] = getSortedModules([...deps], options);
  if (!first) return;
  const { data } = first.output[0];
  data.code = `//# allFunctionsCalledOnLoad\n${data.code}`;
  data.lineCount += 1;
};

const { precomputeChunkFilenames } = naming;
naming.precomputeChunkFilenames = (options) => {
  const { chunks } = options;
  const entry = [...chunks].find(({ isEntry }) => isEntry);
  if (entry.getPlatform() === 'web') {
    loadSharedFilesWhenUsed(options);
    const main = extractMainChunk(chunks, entry);
    halve(chunks, entry, '/__index-half.js');
    halve(chunks, main, '/__main-half.js');
    for (const chunk of chunks) compileEarly(chunk);
  }
  return precomputeChunkFilenames(options);
};

// A file's name follows from its contents and those of the files whose names it holds.
const { getAsyncChunkTargets, getComputedPathsForAsyncDependencies } = Chunk.prototype;
Chunk.prototype.getAsyncChunkTargets = function (chunksByPath) {
  const targets = getAsyncChunkTargets.call(this, chunksByPath);
  for (const module of findImported(this.deps, this.graph)) {
    for (const file of findSiblingChunks(module, chunksByPath)) targets.add(file);
  }
  return targets;
};
Chunk.prototype.getComputedPathsForAsyncDependencies = function (chunksByPath, names) {
  const paths = getComputedPathsForAsyncDependencies.call(this, chunksByPath, names);
  for (const [path, address] of Object.entries(paths ?? {})) {
    const own = names.get(chunksByPath.get(path));
    const beside = findSiblingChunks(this.graph.dependencies.get(path), chunksByPath);
    const addresses = beside.map((file) => address.replace(own, names.get(file)));
    if (addresses.length) paths[path] = [...addresses, address];
  }
  return paths;
};
