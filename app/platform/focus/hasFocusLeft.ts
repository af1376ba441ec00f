/**
 * Whether the keyboard has gone on from a control within what hears `onBlur` to one outside. Only browsers tell where
 * the focus goes.
 */
export const hasFocusLeft = (event: unknown): boolean => {
  const { currentTarget, target, relatedTarget } = event as FocusEvent;
  return (
    relatedTarget != null &&
    target !== currentTarget &&
    !(currentTarget as Node).contains(relatedTarget as Node)
  );
};
