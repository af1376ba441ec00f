/**
 * For the `onBlur` event of a container: true if the focus has moved from a control inside it to
 * one outside. Always false on phones, which do not report where the focus goes.
 */
export const hasFocusLeft = (event: unknown): boolean => {
  const { currentTarget, target, relatedTarget } = event as FocusEvent;
  return (
    relatedTarget != null &&
    target !== currentTarget &&
    !(currentTarget as Node).contains(relatedTarget as Node)
  );
};
