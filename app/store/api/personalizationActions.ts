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

/** Members are known by their e-mail address, everyone else by the installation. */
async function describeUser(
  profile: UserProfileUIModel | null | undefined,
  given: Attributes = {},
): Promise<Record<string, unknown>> {
  const emailAddress = profile?.passengerData?.email;
  if (!emailAddress) return { anonId: await device.getUniqueId() };
  const member = profile.ffNumber ? { ffn_dn_id: profile.ffNumber } : {};
  const attributes: Attributes = { emailAddress, ...member, ...given };
  return attributes.emailAddress ? { attributes } : {};
}

/** Tells the personalisation service what the traveller does. Its answer to Home's event is a campaign. */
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
    // What the traveller did is answered first.
    await waitForPaint();
    dispatch({ type: START, event });
    const results = await ApiRepository.postInteractionStudioEvents({
      action,
      locale: `${language.language}_${storefront.storefront.toUpperCase()}`,
      user: await describeUser(profile.profileData?.userProfile, user?.attributes),
      extraBody,
      campaignStats,
    });
    // Its prices would be those of the former market.
    const isOutdated = getState().storefront.storefront !== storefront.storefront;
    // Home keeps the campaign that it has when the service cannot be reached.
    if (results.error || isOutdated) dispatch({ type: FAIL, nameEventError: action });
    else dispatch({ type: SUCCESS, event, results });
    return results;
  };
