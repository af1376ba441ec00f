export const getDigits = (value: unknown): string => String(value ?? '').replace(/\D/g, '');
