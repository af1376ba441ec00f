export type PremiumCabin = 'ALTIVA' | 'ALTIVA_LIGHT' | 'ALTIVA_ONE';

interface Flight {
  isAltivaOne?: boolean | null;
  isAltivaLight?: boolean | null;
}

export const getPremiumCabin = ({ isAltivaOne, isAltivaLight }: Flight = {}): PremiumCabin => {
  if (isAltivaOne) return 'ALTIVA_ONE';
  return isAltivaLight ? 'ALTIVA_LIGHT' : 'ALTIVA';
};
