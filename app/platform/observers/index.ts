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
