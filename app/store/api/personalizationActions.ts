import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { device } from '#/platform/device';
import { waitForPaint } from '#/platform/idle';
import { ApiRepository } from '#/services/ApiRepository';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import type { InteractionStudioResponse, InteractionStudioEvent } from '#/services/personalization';
import { ActionTypes, type AppThunk } from '#/store/asyncActions';

type Attributes = Record<string, unknown>;

export interface PersonalizationEvent extends Pick<
  InteractionStudioEvent,
  'action' | 'extraBody' | 'campaignStats'
> {
  user?: { attributes?: Attributes };
}

/** Members are identified by their email address, guests by the id of this installation. */
async function describeUser(
  profile: UserProfileUIModel | null | undefined,
  eventAttributes: Attributes = {},
): Promise<Record<string, unknown>> {
  const emailAddress = profile?.passengerData?.email;
  if (!emailAddress) return { anonId: await device.getUniqueId() };
  const member = profile.ffNumber ? { ffn_dn_id: profile.ffNumber } : {};
  const attributes: Attributes = { emailAddress, ...member, ...eventAttributes };
  return attributes.emailAddress ? { attributes } : {};
}

/**
 * Tracks an event with the personalization service. The response to the event of Home contains a
 * campaign.
 */
export const retrieveISEvents =
  ({
    action,
    user,
    extraBody,
    campaignStats,
  }: PersonalizationEvent): AppThunk<Promise<InteractionStudioResponse>> =>
  async (dispatch, getState) => {
    const { START, SUCCESS, FAIL } = ActionTypes.INTERACTION_STUDIO_EVENTS;
    const event = action === InteractionStudioEventNames.HOMEPAGE ? action : undefined;
    const { language, storefront, profile } = getState();
    // Do not delay the response to the user's press.
    await waitForPaint();
    dispatch({ type: START, event });
    const results = await ApiRepository.postInteractionStudioEvents({
      action,
      locale: `${language.language}_${storefront.storefront.toUpperCase()}`,
      user: await describeUser(profile.profileData?.userProfile, user?.attributes),
      extraBody,
      campaignStats,
    });
    // The prices of the campaign would be those of the previous market.
    const isOutdated = getState().storefront.storefront !== storefront.storefront;
    if (results.error || isOutdated) dispatch({ type: FAIL, nameEventError: action });
    else dispatch({ type: SUCCESS, event, results });
    return results;
  };
