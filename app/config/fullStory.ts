import { device } from '#/platform/device';
import { outside } from '#/platform/outside';

/** What a session recording knows an element by, such as "bki-text-city-bw". */
interface Recorded {
  fsClass?: string;
}

declare module 'react-native' {
  interface ViewProps extends Recorded {}
  interface TextProps extends Recorded {}
  interface ImageProps extends Recorded {}
}

/** The address of the recording of this visit; the empty text where nothing is recorded. */
export const getFullStorySessionURL = (): Promise<string> =>
  outside.sessionRecording.getCurrentSessionURL();

const PUBLIC_PACKAGE = process.env.EXPO_PUBLIC_PACKAGE ?? 'example.norvane.app';

export const sendFullStoryEvent = (name: string, properties: Record<string, unknown>): void => {
  const isProdApp = device.packageId === PUBLIC_PACKAGE;
  outside.sessionRecording.event(name, { ...properties, isProdApp });
};
