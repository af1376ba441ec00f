import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';

interface SessionRecordingProps {
  fsClass?: string;
}

declare module 'react-native' {
  interface ViewProps extends SessionRecordingProps {}
  interface TextProps extends SessionRecordingProps {}
  interface ImageProps extends SessionRecordingProps {}
}

export const getFullStorySessionURL = (): Promise<string> =>
  externalServices.sessionRecording.getCurrentSessionURL();

const PUBLIC_PACKAGE = process.env.EXPO_PUBLIC_PACKAGE ?? 'example.norvane.app';

export const sendFullStoryEvent = (name: string, properties: Record<string, unknown>): void => {
  const isProdApp = device.packageId === PUBLIC_PACKAGE;
  externalServices.sessionRecording.event(name, { ...properties, isProdApp });
};
