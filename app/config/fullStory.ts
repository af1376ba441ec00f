import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';

/** The name of an element in session recordings, such as "bki-text-city-bw". */
interface SessionRecordingProps {
  fsClass?: string;
}

declare module 'react-native' {
  interface ViewProps extends SessionRecordingProps {}
  interface TextProps extends SessionRecordingProps {}
  interface ImageProps extends SessionRecordingProps {}
}

/** Resolves with an empty string if the session is not recorded. */
export const getFullStorySessionURL = (): Promise<string> =>
  externalServices.sessionRecording.getCurrentSessionURL();

const PUBLIC_PACKAGE = process.env.EXPO_PUBLIC_PACKAGE ?? 'example.norvane.app';

export const sendFullStoryEvent = (name: string, properties: Record<string, unknown>): void => {
  const isProdApp = device.packageId === PUBLIC_PACKAGE;
  externalServices.sessionRecording.event(name, { ...properties, isProdApp });
};
