import { addStyleSheet } from '#/platform/addStyleSheet';
import { saveFocus } from '#/platform/focus/saveFocus.web';
import { Navigation } from '#/platform/navigation';
import { isSecondTap } from '#/platform/touch/useSinglePress';

import type { Dialog, DialogButton } from '.';

const CSS = `
.nv-dialog{border:0;border-radius:16px;padding:24px;width:min(320px,calc(100vw - 48px));box-sizing:border-box;
font:15px/1.45 Inter_400Regular,system-ui,sans-serif;color:#0C1F3F;box-shadow:0 12px 40px rgba(12,31,63,.3)}
.nv-dialog::backdrop{background:rgba(12,31,63,.55)}
.nv-dialog h2{font:500 18px/1.3 Inter_500Medium,system-ui,sans-serif;margin:0}
.nv-dialog p{margin:0;color:#5B6779;white-space:pre-line}
.nv-dialog h2+p{margin-top:8px}
.nv-dialog div{display:flex;flex-direction:column;gap:8px;margin-top:20px}
.nv-dialog button{min-height:44px;border-radius:22px;border:1px solid #0B6BBF;background:#fff;color:#0B6BBF;
font:500 15px Inter_500Medium,system-ui,sans-serif;cursor:pointer}
.nv-dialog button.main{background:#0B6BBF;color:#fff}
.nv-dialog button.danger{background:#CF2640;border-color:#CF2640;color:#fff}`;

const add = (parent: HTMLElement, tag: string, text: string, className = '') => {
  const element = parent.appendChild(document.createElement(tag));
  element.textContent = text;
  element.className = className;
  return element;
};

const findCancelButton = ({
  buttons,
  onLeave,
}: Dialog): Pick<DialogButton, 'onPress'> | undefined => {
  if (onLeave) return { onPress: onLeave };
  return (
    buttons.find(({ isCancel }) => isCancel) ?? (buttons.length === 1 ? buttons[0] : undefined)
  );
};

const getButtonClass = ({ isCancel, isDestructive }: DialogButton) =>
  isDestructive ? 'danger' : isCancel ? '' : 'main';

export const showDialog = (dialog: Dialog): void => {
  const { title, message, buttons } = dialog;
  addStyleSheet('nv-dialog', CSS);
  const element = document.body.appendChild(document.createElement('dialog'));
  element.className = 'nv-dialog';
  element.role = 'alertdialog';
  element.ariaLabel = title || (message ?? '');
  if (title) element.setAttribute('aria-describedby', 'nv-dialog-message');
  if (title) add(element, 'h2', title);
  if (message) add(element, 'p', message).id = 'nv-dialog-message';
  const buttonRow = add(element, 'div', '');

  const close = (button: Pick<DialogButton, 'onPress'>) => {
    element.close();
    element.remove();
    // Browsers restore the focus only if the element that had it still exists. They do not focus a
    // screen that has opened behind the dialog.
    if (document.activeElement === document.body) restoreFocus();
    unregister();
    button.onPress?.();
  };
  const goBack = () => {
    const cancelButton = findCancelButton(dialog);
    if (cancelButton) close(cancelButton);
  };
  const unregister = Navigation.registerPanel(goBack, true);
  const canDestroy = buttons.some(({ isDestructive }) => isDestructive);
  for (const button of buttons) {
    const press = ({ timeStamp: moment, pageX: x, pageY: y }: MouseEvent) =>
      isSecondTap({ moment, x, y, owner: button }) ? undefined : close(button);
    const control = add(buttonRow, 'button', button.text, getButtonClass(button));
    control.onclick = press;
    // Focus the cancel button, so that a user who still holds Enter deletes nothing.
    control.autofocus = canDestroy && button.isCancel === true;
  }
  // On Back, browsers on Android fire `cancel` first. The second time they close the dialog without
  // asking, and `onclose` opens it again.
  element.oncancel = (event) => {
    event.preventDefault();
    goBack();
  };
  const restoreFocus = saveFocus();
  element.onclose = () => element.isConnected && element.showModal();
  element.showModal();
};
