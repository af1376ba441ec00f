import { EngagementSegment } from '#/models/engagement/EngagementSegment';

import type { EventMap } from '../eventMap';
import { trackEngagementEvent } from '../trackEvent';

/** Marketing has a place for as many flights at least; those without one are emptied. */
const SEGMENT_SLOT_COUNT = 8;

const actionsMap = {
  UPDATE_ENGAGEMENT_SEGMENTS: ({ engagement: { engagementSegments, lastLandedSegment } }) => {
    const places = Array.from(
      { length: Math.max(engagementSegments.length, SEGMENT_SLOT_COUNT) },
      (_, index) => engagementSegments[index] ?? new EngagementSegment(),
    );
    trackEngagementEvent(
      'updateSegments',
      Object.assign(
        {},
        ...places.map((segment, index) => segment.toEngagementObjectWithIndex(index)),
        lastLandedSegment.toEngagementLastLandedSegmentObject(),
      ),
    );
  },
  UPDATE_ENGAGEMENT_USER_PROFILE: ({ engagement: { userProfile } }) => {
    if (userProfile) trackEngagementEvent('updateUserProfile', userProfile.toEngagementObject());
  },
} satisfies EventMap;

export default actionsMap;
