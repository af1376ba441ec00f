import { addStyleSheet } from '#/platform/addStyleSheet';

const PHONE = { width: 390, height: 844, edge: 12 };
const MIN_WINDOW = { width: 600, height: 480 };

// The frame is black, unlike any screen, so that the round corners are visible around dark screens.
// In a low window the phone is shorter, but not scaled down, so that its text keeps the size that
// the browser's zoom gives it.
const CSS = `
html,body{height:100%;margin:0}
body{display:flex;align-items:center;justify-content:center;overflow:hidden;
background:linear-gradient(#0C1F3F,#17408B 55%,#3F7FC4 85%,#FFB49A)}
iframe{flex:none;box-sizing:border-box;border:${PHONE.edge}px solid #000;
width:min(${PHONE.width + 2 * PHONE.edge}px,100vw);height:min(${PHONE.height + 2 * PHONE.edge}px,100% - 24px);
border-radius:52px;background:#0C1F3F;box-shadow:0 24px 64px rgba(8,23,48,.5)}`;

/**
 * In a wide window, shows this page in a frame that looks like a phone, and returns true: the app
 * runs in there. It needs a window of its own, because the app reads all sizes from the window
 * while its code loads.
 */
export const showPhoneFrame = (): boolean => {
  const isInFrame = window.self !== window.top;
  const isWide = window.innerWidth >= MIN_WINDOW.width && window.innerHeight >= MIN_WINDOW.height;
  if (isInFrame || !isWide) return false;

  addStyleSheet('nv-phone-frame', CSS);
  const phone = document.createElement('iframe');
  phone.title = 'Norvane';
  phone.src = window.location.href;
  phone.allow = 'camera; geolocation; clipboard-write; fullscreen';
  document.body.replaceChildren(phone);
  return true;
};
