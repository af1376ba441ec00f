let latestPress: object | undefined;

/**
 * Call it for a press that opens something only after a response. The returned function is true
 * until the next such press, so that the last press wins.
 */
export const trackPress = (): (() => boolean) => {
  const press = {};
  latestPress = press;
  return () => latestPress === press;
};
