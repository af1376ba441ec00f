// Splits the code for browsers into files that load when they are needed. Phones have all code in
// one file.
//
// Expo's bundler writes one file for the start, one for each import(), and one with all modules
// that several of those share. The page loads the shared file before the app starts, and that file
// grows with every screen. Here it is split into several, and each loads with the first screen that
// uses it: app/start/importModule.web.ts loads the list of files for a screen.
//
// Expo has no setting for this, so private functions of @expo/metro-config are replaced.
// package.json pins its version.
const { createRequire } = require('node:module');

/** The copy of the package that Expo itself uses. */
const requireFromExpo = createRequire(require.resolve('expo/package.json'));
const requireSerializer = (name) => requireFromExpo(`@expo/metro-config/build/serializer/${name}`);

/** Returns the private functions, or undefined if this version of the package lacks one of them. */
const loadSerializer = () => {
  try {
    const naming = requireSerializer('computeChunkFilenames');
    const { Chunk, getSortedModules } = requireSerializer('serializeChunks');
    const { getAsyncChunkTargets, getComputedPathsForAsyncDependencies, getPlatform } =
      Chunk.prototype;
    const functions = [
      naming.precomputeChunkFilenames,
      getSortedModules,
      getAsyncChunkTargets,
      getComputedPathsForAsyncDependencies,
      getPlatform,
    ];
    const isComplete = functions.every((value) => typeof value === 'function');
    return isComplete ? { naming, Chunk, getSortedModules } : undefined;
  } catch {
    return undefined;
  }
};

const serializer = loadSerializer();
const { naming, Chunk, getSortedModules } = serializer ?? {};

/**
 * Screens in the order in which a new user opens them, by the paths of modules that import() loads.
 * A module that several screens share is in the file of the first stage that uses it, so no screen
 * waits for the code of a later stage.
 */
const STAGES = {
  restore: /persistence\/persistedState|start\/firstTab/,
  market: /start\/language-selection|app\/start\/contentRefresh/,
  privacy: /start\/privacy-policy/,
  pictures: /theme\/images/,
  introduction: /start\/onboarding-start/,
  'sign-in': /start\/welcome-login|general\/error-overlay/,
  tabs: /app\/start\/|analytics|pages\/(home|trips|passes|flight-status|profile\/(tab|my-profile))\//,
  travel: /pages\/(check-in|payment)\//,
  rest: /./,
};

/** A file that uses fewer bytes of a shared file gets its own copy of those modules. */
const MIN_SHARED_BYTES = 5_000;

/**
 * Modules that run only after the first paint. They and their dependencies are loaded after the
 * rest of the start.
 */
const MAIN_MODULES = ['app/start/Main.ts', 'app/platform/navigation/OpenScreens.tsx'];

/** Paths in this file have slashes, also on Windows. */
const getPath = (module) => module.path.replaceAll('\\', '/');

const getSize = (modules) =>
  modules.reduce((size, { output }) => size + output[0].data.code.length, 0);

/**
 * Returns the entries and everything that they import, directly or indirectly. Stops at the modules
 * of `excluded`.
 */
const findDependencies = ({ entries, graph }, excluded = []) => {
  const found = new Set(entries);
  // The loop also visits the modules that it adds.
  for (const { dependencies } of found) {
    for (const { absolutePath, data } of dependencies.values()) {
      const imported = graph.dependencies.get(absolutePath);
      if (imported && !excluded.includes(imported) && !data.data.asyncType) found.add(imported);
    }
  }
  return found;
};

const findAsyncImports = (modules, graph) => {
  const imports = [...modules].flatMap(({ dependencies }) => [...dependencies.values()]);
  const asyncImports = imports.filter(({ data }) => data.data.asyncType);
  return new Set(asyncImports.map(({ absolutePath }) => graph.dependencies.get(absolutePath)));
};

/**
 * Returns the other files with code that a module needs. They load together with the module's own
 * file.
 */
const findSiblingChunks = (module, chunksByPath) => {
  const ownChunk = chunksByPath.get(module.path);
  const elsewhere = [...findDependencies({ entries: [module], graph: ownChunk.graph })].filter(
    (dependency) => !ownChunk.deps.has(dependency),
  );
  const chunks = new Set(elsewhere.map(({ path }) => chunksByPath.get(path)));
  return [...chunks].filter(({ isAsync }) => isAsync);
};

/**
 * Tells browsers to compile all functions of a file while it is still loading, and not one by one
 * when they are called: nearly all are called soon. Not for the images, of which few are ever
 * shown.
 */
const compileEarly = ({ name, deps, options }) => {
  if (name === '/__pictures.js') return;
  const [first] = getSortedModules([...deps], options);
  if (!first) return;
  const { data } = first.output[0];
  data.code = `//# allFunctionsCalledOnLoad\n${data.code}`;
  data.lineCount += 1;
};

const splitByStage = ({ chunks, chunksByPath }, sharedChunk) => {
  const { graph, options } = sharedChunk;
  const remaining = new Set(sharedChunk.deps);
  const asyncImports = [...findAsyncImports(graph.dependencies.values(), graph)];
  return Object.entries(STAGES).flatMap(([stage, paths]) => {
    const entries = asyncImports.filter((module) => paths.test(getPath(module)));
    const used = findDependencies({ entries, graph });
    const modules =
      stage === 'rest' ? [...remaining] : [...used].filter((module) => remaining.has(module));
    // The code that restores stored data is needed at once, so it stays in one file.
    const chunk =
      stage === 'restore'
        ? chunksByPath.get(entries[0].path)
        : new Chunk(`/__${stage}.js`, [], graph, options, true, true);
    for (const module of modules) {
      remaining.delete(module);
      chunk.deps.add(module);
      chunksByPath.set(module.path, chunk);
    }
    if (!modules.length) return [];
    chunks.add(chunk);
    return [chunk];
  });
};

const splitSharedChunk = (options) => {
  const { chunks, chunksByPath } = options;
  const sharedChunk = [...chunks].find(({ name }) => name === '/__common.js');
  if (!sharedChunk) return;
  chunks.delete(sharedChunk);
  const otherChunks = [...chunks];
  const stageChunks = splitByStage(options, sharedChunk);
  for (const chunk of otherChunks) chunk.requiredChunks.delete(sharedChunk);
  for (const chunk of chunks) {
    if (!chunk.isAsync) continue;
    const dependencies = [...findDependencies({ entries: chunk.deps, graph: chunk.graph })];
    for (const stageChunk of stageChunks) {
      const used = dependencies.filter(({ path }) => chunksByPath.get(path) === stageChunk);
      if (getSize(used) < MIN_SHARED_BYTES) for (const module of used) chunk.deps.add(module);
    }
  }
};

/**
 * Moves modules of a file that the start needs into a new one, which loads after the files of
 * `required`.
 */
const extractChunk = (chunks, chunk, { name, modules, required }) => {
  const extracted = new Chunk(name, modules, chunk.graph, chunk.options, false, true);
  extracted.requiredChunks = new Set(required);
  for (const module of modules) chunk.deps.delete(module);
  chunks.add(extracted);
  return extracted;
};

/**
 * The browser runs the code before this file while the file is still loading; app/start/entry.tsx
 * waits for it.
 */
const extractMainChunk = (chunks, entryChunk) => {
  const mainModules = MAIN_MODULES.map((path) =>
    [...entryChunk.deps].find((module) => getPath(module).endsWith(path)),
  );
  if (mainModules.includes(undefined))
    throw new Error(`The start needs all of these modules: ${MAIN_MODULES.join(', ')}`);
  const firstModules = findDependencies(entryChunk, mainModules);
  const modules = [...entryChunk.deps].filter((module) => !firstModules.has(module));
  const required = [...entryChunk.requiredChunks, entryChunk];
  return extractChunk(chunks, entryChunk, { name: '/__main.js', modules, required });
};

/** Splits a file into two of the same size, because browsers compile two files at the same time. */
const halve = (chunks, chunk, name) => {
  const sorted = getSortedModules([...chunk.deps], chunk.options);
  let remainingSize = getSize(sorted) / 2;
  const modules = sorted.filter((module) => (remainingSize -= getSize([module])) < 0);
  const half = extractChunk(chunks, chunk, { name, modules, required: chunk.requiredChunks });
  chunk.requiredChunks.add(half);
};

const replaceSerializerFunctions = () => {
  const { precomputeChunkFilenames } = naming;
  naming.precomputeChunkFilenames = (options) => {
    const { chunks } = options;
    const entryChunk = [...chunks].find(({ isEntry }) => isEntry);
    if (entryChunk.getPlatform() === 'web') {
      splitSharedChunk(options);
      const mainChunk = extractMainChunk(chunks, entryChunk);
      halve(chunks, entryChunk, '/__index-half.js');
      halve(chunks, mainChunk, '/__main-half.js');
      for (const chunk of chunks) compileEarly(chunk);
    }
    return precomputeChunkFilenames(options);
  };

  const { getAsyncChunkTargets, getComputedPathsForAsyncDependencies } = Chunk.prototype;
  // A file's name contains a hash of its code and of the files that it loads, so these include the
  // sibling files.
  Chunk.prototype.getAsyncChunkTargets = function (chunksByPath) {
    const targets = getAsyncChunkTargets.call(this, chunksByPath);
    for (const module of findAsyncImports(this.deps, this.graph)) {
      for (const chunk of findSiblingChunks(module, chunksByPath)) targets.add(chunk);
    }
    return targets;
  };
  Chunk.prototype.getComputedPathsForAsyncDependencies = function (chunksByPath, names) {
    const urls = getComputedPathsForAsyncDependencies.call(this, chunksByPath, names);
    for (const [path, url] of Object.entries(urls ?? {})) {
      const ownName = names.get(chunksByPath.get(path));
      const siblings = findSiblingChunks(this.graph.dependencies.get(path), chunksByPath);
      const siblingUrls = siblings.map((chunk) => url.replace(ownName, names.get(chunk)));
      if (siblingUrls.length) urls[path] = [...siblingUrls, url];
    }
    return urls;
  };
};

if (serializer) replaceSerializerFunctions();
else
  console.warn(
    'scripts/splitWebBundle.js does not fit the installed version of @expo/metro-config, so Expo splits the code for browsers. The app works, but its first screen appears later.',
  );
