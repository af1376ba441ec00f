let readClock: () => Date = () => new Date();

/** The current moment. Everything that depends on time asks here, so that a test can set it. */
export const now = (): Date => readClock();

/** Sets the clock for a test: a moment to stand still at, or nothing to run again. */
export const setClock = (moment?: Date | string): void => {
  readClock = moment === undefined ? () => new Date() : () => new Date(moment);
};
