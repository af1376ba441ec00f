import type { ConsentsRecord } from './UserProfileUIModel';

interface ConsentsResponse {
  userProfile?: { consents?: ConsentsRecord } | null;
}

/** Whether a member still has a consent to give: the programme's terms or the privacy notice. */
export const checkHasAcceptTyC = (answer?: ConsentsResponse | null): boolean =>
  answer?.userProfile?.consents?._collection?.some(({ status }) => status === 'N') ?? false;
