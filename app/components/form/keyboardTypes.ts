/**
 * Gives names to React Native keyboard types, keeping their literal types.
 */
export const KeyboardTypes = {
  DEFAULT: 'default',
  NUMERIC: 'numeric',
  EMAIL_ADDRESS: 'email-address',
  PHONE_PAD: 'phone-pad',
} as const;
