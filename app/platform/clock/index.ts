const MINUTE = 60_000;

let readClock: () => Date = () => new Date();
let timer: ReturnType<typeof setTimeout> | undefined;
const watchers = new Set<() => void>();

/** The current moment. Everything that depends on time asks here, so that a test can set it. */
export const now = (): Date => readClock();

/** Which minute it is: the same number until the next one begins. */
export const getMinute = (): number => Math.floor(now().getTime() / MINUTE);

const tellWatchers = () => watchers.forEach((watch) => watch());

function waitForNextMinute(): void {
  timer = setTimeout(
    () => {
      waitForNextMinute();
      tellWatchers();
    },
    MINUTE - (now().getTime() % MINUTE),
  );
}

/** Calls the watcher when a minute begins, until the answered function is called. All share one timer. */
export const onMinute = (watch: () => void): (() => void) => {
  if (watchers.size === 0) waitForNextMinute();
  watchers.add(watch);
  return () => {
    watchers.delete(watch);
    if (watchers.size === 0) clearTimeout(timer);
  };
};

/** Sets the clock for a test: a moment to stand still at, or nothing to run again. */
export const setClock = (moment?: Date | string): void => {
  readClock = moment === undefined ? () => new Date() : () => new Date(moment);
  tellWatchers();
};
