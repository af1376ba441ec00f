export const UNKNOWN_MEMBER_CODES: readonly string[] = [
  '25530702',
  '25530706',
  '21530701',
  '23530701',
];

export const WRONG_PASSWORD_CODES: readonly string[] = ['500010', '500999'];
