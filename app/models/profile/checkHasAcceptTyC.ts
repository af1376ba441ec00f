import type { ConsentsRecord } from './UserProfileUIModel';

interface ConsentsResponse {
  userProfile?: { consents?: ConsentsRecord } | null;
}

/**
 * True if a consent is missing, despite the name: the terms of the loyalty program or the privacy
 * notice.
 */
export const checkHasAcceptTyC = (response?: ConsentsResponse | null): boolean =>
  response?.userProfile?.consents?._collection?.some(({ status }) => status === 'N') ?? false;
