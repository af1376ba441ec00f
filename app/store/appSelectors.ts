import { createSelector } from 'reselect';

import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

export const getUnreadInboxMessageCount = createSelector(
  [({ inbox }: RootState) => inbox],
  (messages) => messages.filter(({ read, archived }) => !read && !archived).length,
);

const createNameSelector = (
  getName: (member: { firstName: string; lastName: string }) => string,
  showGuest?: boolean,
) =>
  createSelector([getMember, ({ language }: RootState) => language.bundles], (member) => {
    const name = member?.passengerData ? getName(member.passengerData) : '';
    return name || (showGuest ? TranslateManager.get(TRANSLATION_KEYS.NATIVE_GUEST) : '');
  });

export const createGetUserNameSelector = (showGuest?: boolean) =>
  createNameSelector(({ firstName }) => firstName, showGuest);

/** Matches "de la Cruz" in "de la Cruz Pérez". */
const FIRST_LAST_NAME = /^(?:(?:da|das|de|del|der|di|do|dos|la|las|los|san|santa|van|von) +)*\S+/i;

export const createGetFullUserNameSelector = (showGuest?: boolean) =>
  createNameSelector(({ firstName, lastName }) => {
    const [firstLastName] = FIRST_LAST_NAME.exec(lastName) ?? [];
    return firstName && firstLastName ? `${firstName} ${firstLastName}` : '';
  }, showGuest);

export const checkNewPrivacyPolicy = ({ kx }: RootState): boolean =>
  String(kx.privacyPolicy.version) !==
  TranslateManager.get(TRANSLATION_KEYS.NATIVE_PRIVACY_POLICY_VERSION);
