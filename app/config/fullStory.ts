import { outside } from '#/platform/outside';

import { isProduction } from './appConfig';

/** The address of the recording of this visit; the empty text where nothing is recorded. */
export const getFullStorySessionURL = (): Promise<string> =>
  outside.sessionRecording.getCurrentSessionURL();

export const sendFullStoryEvent = (name: string, properties: Record<string, unknown>): void =>
  outside.sessionRecording.event(name, { ...properties, isProdApp: isProduction() });
