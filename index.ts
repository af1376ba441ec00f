import { showPhoneFrame } from '#/platform/phone-frame';

// A wide browser window shows this page again in a phone frame. Only the page in the frame loads
// the app.
if (!showPhoneFrame()) require('#/start/entry');
