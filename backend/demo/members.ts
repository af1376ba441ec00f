/*
 * Describes the demo members compactly and expands them into full repository records. Dates that
 * must stay plausible, such as the expiry of a passport or the birthday of a child, are computed
 * from the `today` that the caller passes, a date text that starts with a four-digit year.
 * addDemoMembers walks the list once and draws ids from the repository for people, cards and gift
 * cards. knownBirthday reads the same list without the repository, so other code gets matching
 * birthdays for these names.
 */
import { hashPassword, type MemberRepository } from '../members/memberRepository';
import type { Person, Tier } from '../members/types';
import { getPaymentStatus, maskCard } from '../sales/cards';
import type { JsonRecord } from '../jsonRecords';
import { addDays } from '../network/clock';

/**
 * The fallback applies only if the variable is unset; an empty variable would be used as it is.
 */
export const DEMO_PASSWORD = process.env.DEMO_PASSWORD ?? 'Norvane2026';

/** The age is relative to the current year, so that a child remains a child. */
type SavedTraveler = [
  nickname: string,
  firstName: string,
  lastName: string,
  ageThisYear: number,
  birthday: string,
];

interface DemoMember {
  ffNumber: string;
  firstName: string;
  lastName: string;
  gender: 'F' | 'M';
  /**
   * A fixed date, unlike the age of a saved traveler, so members grow older with the calendar.
   */
  dateOfBirth: string;
  tier: Tier;
  balance: number;
  qualificablePoints: number;
  about: string;
  /**
   * Also decides on the extras: a member with this list gets two vouchers and a gift card, and one
   * without it gets neither.
   */
  cobrandCards?: { code: string; name: string }[];
  /**
   * Full numbers, from which savedCard derives the payment outcome, the card type and the masked
   * form.
   */
  cards?: string[];
  travelers?: SavedTraveler[];
  /**
   * Adds both passports and both visas at once; there is no way here to ask for just one of them.
   */
  hasDocuments?: boolean;
  hasGivenNoConsent?: boolean;
  isEmailUnverified?: boolean;
  /**
   * The demo trip EMPRES carries the same number as Diego in its `company`, so change the two
   * together.
   */
  corporateNumber?: string;
}

/**
 * Full names should stay distinct across members and their travelers, because knownBirthday
 * returns the first match.
 */
export const DEMO_MEMBERS: DemoMember[] = [
  {
    ffNumber: '100200300',
    firstName: 'Sofía',
    lastName: 'Luna',
    gender: 'F',
    dateOfBirth: '1986-04-12',
    tier: 'Titanio',
    balance: 248_500,
    qualificablePoints: 131_400,
    about:
      'Every benefit, two card partners, saved cards and travelers; two passports, of which one expires soon, and two visas',
    cobrandCards: [
      { code: 'AMXPLT', name: 'American Express Platinum' },
      { code: 'SEIFNT', name: 'Santander Infinite' },
    ],
    cards: ['4111111111111111', '378282246310005'],
    travelers: [
      ['Mateo', 'Mateo', 'Luna', 11, '09-02'],
      ['Papá', 'Jorge', 'Luna', 72, '01-20'],
    ],
    hasDocuments: true,
  },
  {
    ffNumber: '100200301',
    firstName: 'Diego',
    lastName: 'Marín',
    gender: 'M',
    dateOfBirth: '1990-11-03',
    tier: 'Platino',
    balance: 91_200,
    qualificablePoints: 86_300,
    about: 'Travels for Cobre Alto; has yet to verify the email address',
    corporateNumber: '204518',
    cards: ['5555555555554444'],
    isEmailUnverified: true,
  },
  {
    ffNumber: '100200302',
    firstName: 'Ana',
    lastName: 'Rivera',
    gender: 'F',
    dateOfBirth: '1993-07-25',
    tier: 'Oro',
    balance: 34_800,
    qualificablePoints: 57_900,
    about: 'Has trips of the family Rivera in the profile, and a partner card',
    cobrandCards: [{ code: 'AMXPLT', name: 'American Express Platinum' }],
    cards: ['4111111111111111', '4000000000000002'],
  },
  {
    ffNumber: '100200303',
    firstName: 'Leo',
    lastName: 'Campos',
    gender: 'M',
    dateOfBirth: '2001-02-14',
    tier: 'Clásico',
    balance: 1_150,
    qualificablePoints: 1_150,
    about: 'New member who has yet to accept the terms',
    hasGivenNoConsent: true,
  },
  {
    ffNumber: '100200391',
    firstName: 'Hugo',
    lastName: 'Salas',
    gender: 'M',
    dateOfBirth: '1988-05-19',
    tier: 'Clásico',
    balance: 2_300,
    qualificablePoints: 2_300,
    about: 'Signs in by number only: the email address is not verified, and no mail reaches it',
    cards: ['4111111111111111'],
    isEmailUnverified: true,
  },
];

/**
 * Leap days are ignored, so a date ten years away lands two or three days off the calendar
 * anniversary, which does not matter for demo documents.
 */
const DAYS_IN_A_YEAR = 365;

/**
 * Negative values go back: -11 with a `today` in 2026 gives 2015.
 */
const getYearFromNow = (years: number, today: string): number => Number(today.slice(0, 4)) + years;

/**
 * The primary passport has five years left. The second is dated backwards from its expiry, 60 days
 * ahead, so that it is always about to expire whatever the start date. The order matters:
 * createSavedTraveler takes the first one as its template.
 */
const passportsOn = (today: string): JsonRecord[] => [
  {
    number: 'G41928374',
    expirationDate: addDays(today, 5 * DAYS_IN_A_YEAR),
    issueDate: addDays(today, -5 * DAYS_IN_A_YEAR),
    issuingCountry: 'MX',
    nationality: 'MX',
    countryOfResidence: 'MX',
    primary: true,
    recoverInCheckIn: true,
  },
  {
    number: 'XDB382915',
    expirationDate: addDays(today, 60),
    issueDate: addDays(today, 60 - 10 * DAYS_IN_A_YEAR),
    issuingCountry: 'ES',
    nationality: 'ES',
    countryOfResidence: 'MX',
    primary: false,
    recoverInCheckIn: true,
  },
];

/**
 * Both visas are valid today, one in the middle of a ten-year term (six years gone, four left) and
 * one in a five-year term (three gone, two left).
 */
const visasOn = (today: string): JsonRecord[] => [
  {
    visaNumber: 'K8837261',
    expirationDate: addDays(today, 4 * DAYS_IN_A_YEAR),
    emisionDate: addDays(today, -6 * DAYS_IN_A_YEAR),
    emisionCountry: 'US',
    destinationCountry: 'US',
    residenceCountry: 'US',
    typeVisa: 'Visa de Turista',
    primary: true,
  },
  {
    visaNumber: 'CA2290417',
    expirationDate: addDays(today, 2 * DAYS_IN_A_YEAR),
    emisionDate: addDays(today, -3 * DAYS_IN_A_YEAR),
    emisionCountry: 'CA',
    destinationCountry: 'CA',
    residenceCountry: 'MX',
    typeVisa: 'Visa de Turista',
    primary: false,
  },
];

/**
 * NFD splits an accented letter into the letter and a combining mark, which the pattern then
 * removes, so "Sofía" becomes "sofia". Without that first step the pattern would not find the
 * accents of composed letters.
 */
const createEmail = (firstName: string, lastName: string): string =>
  `${firstName}.${lastName}@example.com`
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/**
 * Only the mobile number varies; the emergency contact is the same for members and saved
 * travelers.
 */
const contactFields = (number: string): JsonRecord => ({
  contactDetails: { _collection: [{ country: 'MX', number, type: 'mobile' }] },
  emergencyContact: {
    firstName: 'Carmen',
    lastName: 'Luna',
    relationship: 'SISTER',
    country: 'MX',
    phone: { country: 'MX', number: '5512345678', type: 'home' },
  },
});

/**
 * The outcome is computed here because the full number is not part of the result, just its masked
 * form. The first digit selects type and code: 4 is VISA with BA, 5 is MASTER with IK, and
 * anything else falls through to AMEX with AX. The expiry lies three years ahead, so a `today` in
 * 2026 gives 2029-08.
 */
const savedCard = (number: string, holder: string, id: number, today: string) => ({
  id,
  outcome: getPaymentStatus(number),
  maskedCreditCard: maskCard(number),
  fields: {
    cardType: number.startsWith('4') ? 'VISA' : number.startsWith('5') ? 'MASTER' : 'AMEX',
    cardCode: number.startsWith('4') ? 'BA' : number.startsWith('5') ? 'IK' : 'AX',
    cardHolderName: holder.toUpperCase(),
    expiryDate: `${getYearFromNow(3, today)}-08`,
    email: 'pagos@example.com',
    billingAddress: {
      addressOne: 'Av. Álvaro Obregón',
      addressTwo: '120',
      city: 'Ciudad de México',
      state: 'DIF',
      country: 'MX',
      zipCode: '06700',
    },
    phone: { country: 'MX', number: '5512345678', type: 'mobile' },
    isCobranCard: false,
  },
});

/**
 * For the member's own record; saved travelers go through createSavedTraveler, which fills in
 * more.
 */
function createPerson(demo: DemoMember, id: number, today: string): Person {
  return {
    id,
    fields: {
      firstName: demo.firstName,
      lastName: demo.lastName,
      gender: demo.gender,
      dateOfBirth: demo.dateOfBirth,
      email: createEmail(demo.firstName, demo.lastName),
      residenceCountryCode: 'MX',
      countryOfResidence: 'MX',
      ...contactFields('5587654321'),
    },
    passports: demo.hasDocuments ? passportsOn(today) : [],
    visas: demo.hasDocuments ? visasOn(today) : [],
  };
}

/**
 * An age of 11 and the birthday 09-02 give 2015-09-02 in 2026. The age is the one reached during
 * the year, so before 2 September this child is still 10.
 */
const getSavedTravelerBirthday = ([, , , age, birthday]: SavedTraveler, today: string): string =>
  `${getYearFromNow(-age, today)}-${birthday}`;

/**
 * Matches first and last name exactly, accents and case included, and returns undefined for other
 * names. "Sofía Luna" gives her fixed date, while "Mateo Luna" gives one that moves with the year
 * of `today`.
 */
export function knownBirthday(name: string, today: string): string | undefined {
  const isNamed = (firstName: string, lastName: string) => name === `${firstName} ${lastName}`;
  const member = DEMO_MEMBERS.find((demoMember) =>
    isNamed(demoMember.firstName, demoMember.lastName),
  );
  const saved = DEMO_MEMBERS.flatMap(({ travelers = [] }) => travelers).find(
    ([, firstName, lastName]) => isNamed(firstName, lastName),
  );
  // A member takes precedence over a saved traveler of the same name.
  return member?.dateOfBirth ?? (saved && getSavedTravelerBirthday(saved, today));
}

/** Contains more data than any form shows, so that tests notice if a save loses some of it. */
function createSavedTraveler(traveler: SavedTraveler, id: number, today: string): Person {
  const [nickname, firstName, lastName] = traveler;
  // This list replaces the single phone from contactFields, because `contactDetails` comes after
  // the spread below; the emergency contact from there remains.
  const phones = [
    { country: 'MX', number: '5500001111', type: 'mobile' },
    { country: 'US', number: '3055550142', type: 'home' },
  ];
  const programs = [
    { id: '100200377', name: 'QV' },
    { id: '2208114', name: 'DL' },
  ];
  // The passport is a copy of the primary one with the id at the end of its number, so two
  // travelers do not share a passport number.
  return {
    id,
    fields: {
      nickname,
      firstName,
      lastName,
      dateOfBirth: getSavedTravelerBirthday(traveler, today),
      gender: 'M',
      residenceCountryCode: 'MX',
      countryOfResidence: 'MX',
      ...contactFields('5500001111'),
      contactDetails: { _collection: phones },
      frequentFlyerPrograms: { _collection: programs },
    },
    passports: passportsOn(today)
      .slice(0, 1)
      .map((passport) => ({ ...passport, number: `G5521704${id}` })),
    visas: [],
  };
}

export function addDemoMembers(members: MemberRepository, today: string) {
  // Hashed once outside the loop, as all demo members share the password.
  const passwordHash = hashPassword(DEMO_PASSWORD);
  for (const demo of DEMO_MEMBERS) {
    const consent = demo.hasGivenNoConsent ? 'N' : 'Y';
    // Ids are drawn in the order in which these properties are evaluated: person, travelers,
    // cards, gift card. Sofía takes six (1 + 2 + 2 + 1), so moving a property or adding a card
    // changes which ids later records receive.
    members.addBuiltIn({
      ffNumber: demo.ffNumber,
      passwordHash,
      emailVerified: !demo.isEmailUnverified,
      consents: { PVCD: consent, TNC: consent },
      tier: demo.tier,
      corporateNumber: demo.corporateNumber,
      balance: demo.balance,
      qualificablePoints: demo.qualificablePoints,
      cobrandCards: demo.cobrandCards ?? [],
      vouchers: demo.cobrandCards ? 2 : 0,
      person: createPerson(demo, members.nextId(), today),
      travellers: (demo.travelers ?? []).map((traveler) =>
        createSavedTraveler(traveler, members.nextId(), today),
      ),
      cards: (demo.cards ?? []).map((number) =>
        savedCard(number, `${demo.firstName} ${demo.lastName}`, members.nextId(), today),
      ),
      giftCards: demo.cobrandCards
        ? [
            {
              id: members.nextId(),
              cardCode: '100356000010123',
              expiryDate: `${getYearFromNow(2, today)}-12`,
              email: 'pagos@example.com',
            },
          ]
        : [],
    });
  }
}
