import type { Dialog, DialogButton } from '.';

/** What Escape and Android's back button press: the button that changes nothing, or the only one. */
export const findWayOut = ({
  buttons,
  onLeave,
}: Pick<Dialog, 'buttons' | 'onLeave'>): Pick<DialogButton, 'onPress'> | undefined => {
  if (onLeave) return { onPress: onLeave };
  return (
    buttons.find(({ isCancel }) => isCancel) ?? (buttons.length === 1 ? buttons[0] : undefined)
  );
};
