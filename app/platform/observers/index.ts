/** Creates a list of observers. An observer may unsubscribe while the others are notified. */
export const createObservers = () => {
  const observers = new Set<() => void>();
  return {
    subscribe: (observer: () => void): (() => void) => {
      observers.add(observer);
      return () => void observers.delete(observer);
    },
    notify: (): void => {
      for (const observer of [...observers]) observer();
    },
  };
};
