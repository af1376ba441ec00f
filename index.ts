import { showPhoneFrame } from '#/platform/phone-frame';

// Loaded only where the app itself runs: a wide window shows it in a phone's frame.
if (!showPhoneFrame()) require('#/start/entry');
