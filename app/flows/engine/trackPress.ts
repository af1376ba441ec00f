let last: object | undefined;

/**
 * Notes a press that leads somewhere once the airline has answered. Answers whether it is the last one still: whoever has
 * pressed the wrong trip first opens the right one.
 */
export const trackPress = (): (() => boolean) => {
  const press = {};
  last = press;
  return () => last === press;
};
