import { EngagementSegment } from '#/models/engagement/EngagementSegment';

import type { EventMap } from '../eventMap';
import { trackEngagementEvent } from '../trackEvent';

/** The marketing service has at least this many slots for flights. Unused ones are cleared. */
const SEGMENT_SLOT_COUNT = 8;

const actionsMap = {
  UPDATE_ENGAGEMENT_SEGMENTS: ({ engagement: { engagementSegments, lastLandedSegment } }) => {
    const slots = Array.from(
      { length: Math.max(engagementSegments.length, SEGMENT_SLOT_COUNT) },
      (_, index) => engagementSegments[index] ?? new EngagementSegment(),
    );
    trackEngagementEvent(
      'updateSegments',
      Object.assign(
        {},
        ...slots.map((segment, index) => segment.toEngagementObjectWithIndex(index)),
        lastLandedSegment.toEngagementLastLandedSegmentObject(),
      ),
    );
  },
  UPDATE_ENGAGEMENT_USER_PROFILE: ({ engagement: { userProfile } }) => {
    if (userProfile) trackEngagementEvent('updateUserProfile', userProfile.toEngagementObject());
  },
} satisfies EventMap;

export default actionsMap;
