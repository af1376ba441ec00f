/** Those who want to hear of a change. Each may leave while all are told. */
export const createObservers = () => {
  const observers = new Set<() => void>();
  return {
    /** Calls the observer at each change, until the answered function is called. */
    subscribe: (observer: () => void): (() => void) => {
      observers.add(observer);
      return () => void observers.delete(observer);
    },
    notify: (): void => {
      for (const observer of [...observers]) observer();
    },
  };
};
